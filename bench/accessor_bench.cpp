// What an exported getter and setter cost, and whether threads that use different objects get in each other's way.
#include <benchmark/benchmark.h>
#include <koltapi/koltapi.h>

namespace {

void getter(benchmark::State& state) {
  ko_integer* integer = nullptr;
  ko_integer_create(&integer, 1250);
  int64_t value = 0;
  for (auto _ : state) benchmark::DoNotOptimize(ko_integer_get_value(integer, &value));
  state.SetItemsProcessed(state.iterations());
  ko_object_release(integer);
}
BENCHMARK(getter)->Threads(1)->Threads(8)->UseRealTime();

}  // namespace
