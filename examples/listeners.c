/* A cash register that never waits inside the library: it asks for 12.50 CHF, and its callbacks do the rest.
 *
 *   cc listeners.c $(pkg-config --cflags --libs koltapi) -o listeners
 *   ./listeners ADDRESS PORT */
#include <threads.h>

#include "shop.h"

/* Callbacks come on the library's threads. A real cash register would post to its event loop instead. */
typedef struct sale {
  order asked;
  mtx_t mutex;
  cnd_t changed;
  bool ended, paid;
} sale;

static void end_sale(sale* self, int32_t step, int32_t result) {
  const bool paid = tell_outcome(self->asked, step, result);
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

/* From a callback, only the _async forms may be called. When one of them fails, no completion will follow. */
static void transaction_completed(const ko_request_completed_event* event, ko_transaction_response* response,
                                  void* user) {
  sale* self = user;
  if (event->result_code != ko_c_rc_ok) {
    end_sale(self, ko_c_rk_transaction, event->result_code);
    return;
  }
  const bool stands = print_approval(self->asked, response);
  const int32_t result = stands ? ko_terminal_commit_async(event->terminal)
                                : ko_terminal_rollback_async(event->terminal);
  if (result != ko_c_rc_ok) end_sale(self, stands ? ko_c_rk_commit : ko_c_rk_rollback, result);
}

static void decision_completed(const ko_request_completed_event* event, ko_print_data* print_data, void* user) {
  (void)print_data;
  end_sale(user, event->request_kind, event->result_code);
}

int main(int argc, char** argv) {
  if (argc != 3) {
    fputs("usage: listeners ADDRESS PORT\n", stderr);
    return EXIT_FAILURE;
  }
  prepare_output();

  sale current = {.asked = {.type = ko_c_tt_purchase, .where = at_terminal}};
  if (mtx_init(&current.mutex, mtx_plain) != thrd_success || cnd_init(&current.changed) != thrd_success) abort();
  const ko_terminal_listener_record callbacks = {
      .terminal_status_changed = status_changed,
      .transaction_completed = transaction_completed,
      .commit_completed = decision_completed,
      .rollback_completed = decision_completed,
      .user_pointer = &current,
  };

  ko_terminal_settings* settings = NULL;
  ko_terminal_listener* listener = NULL;
  ko_amount* amount = NULL;
  puts("Asking for 12.50 CHF"); /* The library connects, logs in and opens the shift on the way. */
  const bool paid = create_settings(&settings, argv[1], argv[2]) &&
                    ok(ko_terminal_create(&current.asked.terminal, settings)) &&
                    ok(ko_terminal_listener_create(&listener, &callbacks)) &&
                    ok(ko_terminal_add_listener(current.asked.terminal, listener)) &&
                    create_francs(&amount, 1250) &&
                    ok(ko_terminal_transaction_async(current.asked.terminal, ko_c_tt_purchase, amount)) &&
                    wait_for_end(&current);

  close_terminal(current.asked.terminal); /* After this no callback runs, so `current` may go. */
  ko_object_release_if_valid(amount);
  ko_object_release_if_valid(listener);
  ko_object_release_if_valid(settings);
  cnd_destroy(&current.changed);
  mtx_destroy(&current.mutex);
  return paid ? EXIT_SUCCESS : EXIT_FAILURE;
}
