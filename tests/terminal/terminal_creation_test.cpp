/*
 * Creates terminals from settings alone and checks the result code and the log; no request is ever
 * sent. A table names for each connection mode which setters are called, and fresh settings are
 * built from each row so that nothing carries over. A successful creation must be followed by a
 * dispose, and a refused one must leave no terminal behind. The second test reads the log of one
 * creation and dispose.
 */
#include <gmock/gmock.h>

#include "support/api.h"

namespace kolt::testing {
namespace {

using string_setter = int32_t (*)(ko_terminal_settings*, ko_string*);

TEST(terminal_creation, depends_on_the_addresses_and_credentials_in_the_settings) {
  const string_setter id = ko_terminal_settings_set_terminal_id;
  const string_setter address = ko_terminal_settings_set_connection_ip_string;
  const string_setter listen_address = ko_terminal_settings_set_connection_listen_ip_string;
  const string_setter merivo[] = {ko_terminal_settings_set_merivo_terminal_id,
                                  ko_terminal_settings_set_merivo_credentials,
                                  ko_terminal_settings_set_merivo_customer_id};
  const string_setter nubrel[] = {ko_terminal_settings_set_omnichannel_api_key,
                                  ko_terminal_settings_set_omnichannel_api_secret,
                                  ko_terminal_settings_set_omnichannel_host_url};
  const struct {
    const char* name;
    int32_t result, mode;
    // Setters in the first list get a text, those in the second an empty one, and those in neither
    // are not called at all.
    std::vector<string_setter> filled, emptied;
    // Last and with a default, so that only the rows about listening have to give it.
    ko_bool listen = ko_c_bool_false;
  } cases[] = {
      {"broadcast", ko_c_rc_ok, ko_c_cm_broadcast, {id}},
      {"broadcast without id", ko_c_rc_invalid_argument, ko_c_cm_broadcast, {address}},
      {"connect", ko_c_rc_ok, ko_c_cm_fixed_ip, {address}},
      {"connect without address", ko_c_rc_invalid_argument, ko_c_cm_fixed_ip, {id, listen_address}},
      {"listen", ko_c_rc_ok, ko_c_cm_fixed_ip, {listen_address}, {}, ko_c_bool_true},
      {"listen without address", ko_c_rc_invalid_argument, ko_c_cm_fixed_ip, {id, address}, {}, ko_c_bool_true},
      {"unknown mode", ko_c_rc_ok, 5},
      {"Merivo", ko_c_rc_ok, ko_c_cm_gateway, {merivo[0], merivo[1], merivo[2]}},
      {"half of each gateway", ko_c_rc_invalid_argument, ko_c_cm_gateway, {merivo[0], merivo[1], nubrel[1], nubrel[2]}},
      {"Nubrel", ko_c_rc_ok, ko_c_cm_gateway, {nubrel[0], nubrel[1], nubrel[2]}},
      {"with Nubrel", ko_c_rc_ok, ko_c_cm_broadcast, {id, nubrel[0], nubrel[1], nubrel[2]}},
      {"with Merivo, and Nubrel without its URL",
       ko_c_rc_invalid_argument,
       ko_c_cm_broadcast,
       {id, merivo[0], merivo[1], merivo[2]},
       {nubrel[0], nubrel[1]}},
      {"empty credentials", ko_c_rc_ok, ko_c_cm_broadcast, {id, merivo[0], merivo[2]}, {merivo[1]}},
  };
  // Which fields count depends on the mode: an id alone will do for broadcast but not for a fixed
  // address, and with listen set the ordinary address does not stand in for the listening one. Two
  // fields of one gateway and two of the other make no complete gateway.
  for (const auto& row : cases) {
    SCOPED_TRACE(row.name);
    const auto settings = created(ko_terminal_settings_create);
    ASSERT_OK(ko_terminal_settings_set_connection_mode(settings, row.mode));
    ASSERT_OK(ko_terminal_settings_set_connection_listen(settings, row.listen));
    // One text serves as id, address and credential alike, so the rows differ in which fields are
    // set and not in what they hold.
    for (const string_setter set : row.filled) ASSERT_OK(set(settings, string_of("https://127.0.0.1")));
    for (const string_setter set : row.emptied) ASSERT_OK(set(settings, string_of("")));

    owned<ko_terminal> terminal;
    EXPECT_EQ(ko_terminal_create(terminal.out(), settings), row.result);
    if (row.result == ko_c_rc_ok) {
      // A terminal released without dispose logs a warning.
      EXPECT_OK(ko_terminal_dispose(terminal));
    } else {
      EXPECT_FALSE(terminal);
    }
  }
}

TEST(terminal_creation, logs_version_settings_and_choice_of_backend) {
  const auto settings = created(ko_terminal_settings_create);
  ASSERT_OK(ko_terminal_settings_set_terminal_id(settings, string_of("25")));
  // Started before the terminal is created, because the expected lines are written during
  // creation.
  log_capture log;
  ASSERT_OK(ko_terminal_dispose(created(ko_terminal_create, settings)));

  std::vector<std::string> lines;
  for (const auto& record : log.take()) lines.push_back(record.message);
  const std::string version = ko_terminal_get_kolt_api_version();
  EXPECT_THAT(lines, ::testing::Contains(::testing::StartsWith("KoltApiBuildInfo: Version='" + version + "' Date='")));
  EXPECT_THAT(lines, ::testing::Contains("settings=" + text_of(settings)));
  EXPECT_THAT(lines, ::testing::Contains("useMerivo=2 useOmnichannel=2"));
}

}  // namespace
}  // namespace kolt::testing
