/* A cash register that never waits inside the library: it asks for 12.50 CHF, and its callbacks do the rest.
 *
 *   cc listeners.c $(pkg-config --cflags --libs koltapi) -o listeners
 *   ./listeners ADDRESS PORT */
#include <threads.h>

#include "shop.h"

/* Callbacks come on the library's threads. A real cash register would post to its event loop instead. */
typedef struct sale {
  mtx_t mutex;
  cnd_t changed;
  bool ended, paid;
} sale;

static void end_sale(sale* self, bool paid, const char* verdict) {
  puts(verdict);
  mtx_lock(&self->mutex);
  self->ended = true;
  self->paid = paid;
  cnd_signal(&self->changed);
  mtx_unlock(&self->mutex);
}

static bool wait_for_end(sale* self) {
  mtx_lock(&self->mutex);
  while (!self->ended) cnd_wait(&self->changed, &self->mutex);
  mtx_unlock(&self->mutex);
  return self->paid;
}

static void status_changed(ko_terminal* terminal, void* user) {
  (void)user;
  ko_terminal_status* status = NULL;
  int32_t doing = 0;
  if (ok(ko_terminal_get_terminal_status(terminal, &status)) &&
      ok(ko_terminal_status_get_transaction_status(status, &doing))) {
    printf("The terminal: %s\n", ko_transaction_status_e2s(doing));
  }
  ko_object_release_if_valid(status);
}

/* From a callback, only the _async forms may be called. */
static void transaction_completed(const ko_request_completed_event* event, ko_transaction_response* response,
                                  void* user) {
  if (!ok(event->result_code)) {
    end_sale(user, false, "Not paid");
    return;
  }
  puts("Approved");
  const int32_t result = print_receipts(response) ? ko_terminal_commit_async(event->terminal)
                                                  : ko_terminal_rollback_async(event->terminal);
  if (!ok(result)) end_sale(user, false, "Not paid"); /* No completion will follow. */
}

static void commit_completed(const ko_request_completed_event* event, ko_print_data* print_data, void* user) {
  (void)print_data;
  const bool paid = ok(event->result_code);
  end_sale(user, paid, paid ? "Paid" : not_confirmed);
}

static void rollback_completed(const ko_request_completed_event* event, ko_print_data* print_data, void* user) {
  (void)print_data;
  end_sale(user, false, ok(event->result_code) ? "Not paid" : not_confirmed);
}

int main(int argc, char** argv) {
  if (argc != 3) {
    fputs("usage: listeners ADDRESS PORT\n", stderr);
    return EXIT_FAILURE;
  }
  prepare_output();

  sale current = {.ended = false};
  if (mtx_init(&current.mutex, mtx_plain) != thrd_success || cnd_init(&current.changed) != thrd_success) abort();
  const ko_terminal_listener_record callbacks = {
      .terminal_status_changed = status_changed,
      .transaction_completed = transaction_completed,
      .commit_completed = commit_completed,
      .rollback_completed = rollback_completed,
      .user_pointer = &current,
  };

  ko_terminal_settings* settings = NULL;
  ko_terminal* terminal = NULL;
  ko_terminal_listener* listener = NULL;
  ko_amount* amount = NULL;
  puts("Asking for 12.50 CHF"); /* The library connects, logs in and opens the shift on the way. */
  const bool paid = create_settings(&settings, argv[1], argv[2]) &&
                    ok(ko_terminal_create(&terminal, settings)) &&
                    ok(ko_terminal_listener_create(&listener, &callbacks)) &&
                    ok(ko_terminal_add_listener(terminal, listener)) &&
                    create_francs(&amount, 1250) &&
                    ok(ko_terminal_transaction_async(terminal, ko_c_tt_purchase, amount)) &&
                    wait_for_end(&current);

  close_terminal(terminal); /* After this no callback runs, so `current` may go. */
  ko_object_release_if_valid(amount);
  ko_object_release_if_valid(listener);
  ko_object_release_if_valid(settings);
  cnd_destroy(&current.changed);
  mtx_destroy(&current.mutex);
  return paid ? EXIT_SUCCESS : EXIT_FAILURE;
}
