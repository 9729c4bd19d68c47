// What the records cost on top of Mini-XML: a full purchase answer is read and written, with them and without.
#include <benchmark/benchmark.h>
#include <mxml.h>

#include <cstdlib>
#include <fstream>

#include "zarml/protocol/messages/financial.h"

namespace {

using namespace kolt;

// Reads just the first line, so the whole document has to stand on one line in the corpus file.
std::string purchase_response() {
  std::string line;
  std::getline(std::ifstream(ZARML_CORPUS "/purchase_response.xml"), line);
  return line;
}

void mini_xml_alone(benchmark::State& state) {
  const std::string document = purchase_response();
  mxmlSetWrapMargin(0);
  for (auto _ : state) {
    // The opaque callback keeps each text as one string, spaces included, instead of splitting it
    // into words.
    mxml_node_t* tree = mxmlLoadString(nullptr, document.c_str(), mxml_opaque_cb);
    std::free(mxmlSaveAllocString(tree, nullptr));
    mxmlDelete(tree);
  }
  state.SetBytesProcessed(state.iterations() * document.size());
}
BENCHMARK(mini_xml_alone);

void through_the_record(benchmark::State& state) {
  const std::string document = purchase_response();
  for (auto _ : state) {
    const auto answer = from_xml<p_zm_response_purchase>(p_xml_node_create_string(document));
    benchmark::DoNotOptimize(p_xml_node_to_string(to_xml(answer)));
  }
  // As in the other benchmark, the document counts once per iteration although it is both read and
  // written, which keeps the two rates comparable.
  state.SetBytesProcessed(state.iterations() * document.size());
}
BENCHMARK(through_the_record);

}  // namespace
