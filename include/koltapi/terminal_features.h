/* What a terminal reports about itself before the first login. */
#ifndef KOLTAPI_TERMINAL_FEATURES_H
#define KOLTAPI_TERMINAL_FEATURES_H

#include "base.h"

enum ko_c_feature_support { ko_c_fs_not_supported = 0, ko_c_fs_supported = 1, ko_c_fs_mandatory = 2 };

typedef struct ko_terminal_features {
  ko_bool display_cardholder_installed;
  ko_bool display_merchant_installed;
  ko_bool printer_installed;
  ko_bool display_brightness;
  ko_bool display_contrast;
  ko_bool tones_alert;
  ko_bool tones_keypad;
  ko_bool power_mode;
  ko_bool dcc;
  ko_bool declined_receipts;
  ko_bool partial_approval;
  ko_bool partial_commit;
  ko_bool ep2_available;
  ko_bool ep2_dcc;
  ko_bool ep2_declined_receipts;
  ko_bool ep2_multi_account_selection;
  ko_bool ep2_multi_contract_selection;
  ko_bool ep2_installment;
  ko_bool ep2_giftcard;
  ko_bool account_selection;
  ko_bool mcr;
  ko_bool surcharge;
  int32_t ep2_age_check; /* ko_c_fs_* */
  ko_bool ctap_available;
  int32_t admin_functions;         /* a set of ko_c_af_* */
  int32_t auto_commit;             /* ko_c_fs_* */
  int32_t auto_shift_management;   /* ko_c_fs_* */
  int32_t auto_shutter_management; /* ko_c_fs_* */
  ko_bool request_repetition;
  int32_t financial_transactions;     /* a set of ko_c_ft_* */
  int32_t guides;                     /* a set of ko_c_guide_* */
  int32_t non_financial_transactions; /* a set of ko_c_nft_* */
  int32_t protocol_level;             /* ko_c_pl_* */
  ko_bool sleep_timer;
  int32_t status_functions; /* a set of ko_c_sf_* */
  int32_t dialog_functions; /* a set of ko_c_df_* */
  ko_bool allow_closed_card_insert;
  ko_bool fast_ntf_mode;
  ko_bool persistent_state;
  ko_bool ep2_referenced_transactions;
  ko_bool ep2_deferred_authorisation;
  ko_bool deferred_authorisation;
  ko_bool ep2_credential_on_file;
  ko_bool credential_on_file;
  int32_t remote_functions; /* a set of ko_c_rf_* */
  ko_bool custom_init_trx_screen;
  ko_bool wake_up_possible;
  ko_bool long_ecr_info_supported;
  ko_bool sw_update_information;
  int32_t third_party_apps; /* a set of ko_c_tpa_* */
} ko_terminal_features;

#endif
