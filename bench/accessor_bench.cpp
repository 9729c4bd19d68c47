// What an exported getter and setter cost, and whether threads that use different objects get in each other's way.
#include <benchmark/benchmark.h>
#include <koltapi/koltapi.h>

#include <thread>

namespace {

// Each thread has an amount of its own.
void measure(benchmark::State& state, auto access) {
  int32_t currency = 0;
  ko_amount* amount = nullptr;
  if (ko_currency_with_code("CHF", &currency) != ko_c_rc_ok ||
      ko_amount_create(&amount, 1250, currency) != ko_c_rc_ok) {
    return state.SkipWithError("no amount");
  }
  for (auto _ : state) benchmark::DoNotOptimize(access(amount));
  state.SetItemsProcessed(state.iterations());
  ko_object_release(amount);
}

void getter(benchmark::State& state) {
  int64_t value = 0;
  measure(state, [&](ko_amount* amount) { return ko_amount_get_value(amount, &value); });
}
BENCHMARK(getter)->Threads(1)->Threads(8)->UseRealTime();

void setter(benchmark::State& state) {
  measure(state, [](ko_amount* amount) { return ko_amount_set_value(amount, 990); });
}
BENCHMARK(setter)->Threads(1)->Threads(8)->UseRealTime();

}  // namespace

int main(int argc, char** argv) {
  // Until a process has had a second thread glibc's mutex is cheaper, which would flatter the first row alone.
  std::thread([] {}).join();
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
}
