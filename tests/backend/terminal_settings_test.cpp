#include <gmock/gmock.h>

#include "support/api.h"

namespace kolt::testing {
namespace {

using ::testing::HasSubstr;
using ::testing::Not;

TEST(terminal_settings, show_their_defaults) {
  EXPECT_EQ(text_of(created(ko_terminal_settings_create)),
            "terminal(log_dir='' log_retain_file_count=7 log_file_count_per_archive=30 log_retain_archive_count=3 "
            "terminal_id='' connection_mode=0 connection_ip_string='' connection_ip_port=7784 "
            "connection_listen_ip_string='' connection_listen_ip_port=7784 broadcast_interface='' protocol_type=1 "
            "connection_listen=false integrator_id='0' guides=0x1 manufacturer_flags=0 fetch_brands=false "
            "auto_commit=undefined auto_shift_management=true auto_shutter_management=true partial_commit=undefined "
            "auto_sys_info=true card_insertion_timeout=60 card_removal_timeout=60 commit_timeout=60 dcc=true "
            "partial_approval=false proceed_timeout=60 allow_closed_card_insert=false tip_allowed=true "
            "fast_ntf_mode=false qrctimeout=600 late_checkin_timeout=0 request_repetition=0 enable_keep_alive=true "
            "persistent_state=false wakeup_timeout=20 merivo_terminal_id='(null)' merivo_credentials='****' "
            "merivo_customer_id='(null)' merivo_base_url='https://merivo.example/api' prefer_omni_channel=0x0 "
            "omnichannel_api_key='****' omnichannel_api_secret='****' omnichannel_host_url='(null)' "
            "omnichannel_host_timeout=20 enabled_hacks=0x0)");
}

TEST(terminal_settings, never_show_credentials) {
  const auto settings = created(ko_terminal_settings_create);
  for (const auto set : {ko_terminal_settings_set_merivo_credentials, ko_terminal_settings_set_omnichannel_api_key,
                         ko_terminal_settings_set_omnichannel_api_secret}) {
    ASSERT_OK(set(settings, string_of("hush")));
  }
  EXPECT_THAT(text_of(settings), Not(HasSubstr("hush")));
  EXPECT_EQ(text_of(got(ko_terminal_settings_get_omnichannel_api_secret, settings)), "hush");
}

TEST(terminal_settings, refuse_or_raise_time_outs_that_are_too_short) {
  const auto settings = created(ko_terminal_settings_create);
  for (const auto set : {ko_terminal_settings_set_card_insertion_timeout, ko_terminal_settings_set_card_removal_timeout,
                         ko_terminal_settings_set_commit_timeout, ko_terminal_settings_set_proceed_timeout}) {
    EXPECT_OK(set(settings, 0));
    EXPECT_REFUSED(set(settings, -1));
  }
  EXPECT_EQ(got(ko_terminal_settings_get_commit_timeout, settings), 0);
  EXPECT_OK(ko_terminal_settings_set_qrctimeout(settings, -1));

  for (const auto& [given, stored] : {std::pair{-3, 10}, {9, 10}, {11, 11}}) {
    ASSERT_OK(ko_terminal_settings_set_omnichannel_host_timeout(settings, given));
    EXPECT_EQ(got(ko_terminal_settings_get_omnichannel_host_timeout, settings), stored);
  }
}

TEST(terminal_settings, only_the_strings_of_the_gateways_can_be_cleared) {
  const auto settings = created(ko_terminal_settings_create);
  EXPECT_REFUSED(ko_terminal_settings_set_integrator_id(settings, nullptr));
  EXPECT_EQ(text_of(got(ko_terminal_settings_get_integrator_id, settings)), "0");
  EXPECT_OK(ko_terminal_settings_set_merivo_base_url(settings, nullptr));
  EXPECT_EQ(got(ko_terminal_settings_get_merivo_base_url, settings), nullptr);
}

}  // namespace
}  // namespace kolt::testing
