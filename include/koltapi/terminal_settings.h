/* The whole configuration of a terminal object. Only a gateway's TLS takes something from files and the environment:
 * the system's trust store (or SSL_CERT_FILE and SSL_CERT_DIR), and OpenSSL's configuration.
 *
 * ko_terminal_create keeps a read-only copy, on which every setter is refused, and checks the settings against each
 * other. Strings come back borrowed. They are empty by default and null is refused, except for those of the gateways,
 * which are null by default and which null clears. */
#ifndef KOLTAPI_TERMINAL_SETTINGS_H
#define KOLTAPI_TERMINAL_SETTINGS_H

#include "base.h"

typedef struct ko_terminal_settings ko_terminal_settings;

enum ko_c_connection_mode {
  ko_c_cm_broadcast = 0, /* the terminal is found by its id, with a UDP broadcast */
  ko_c_cm_fixed_ip = 1,  /* one side connects to the other's known address */
  ko_c_cm_gateway = 2    /* no terminal: Merivo if the settings call for it, else Nubrel */
};

/* Creates settings with the defaults named below. Owned. */
KO_API int32_t ko_terminal_settings_create(ko_terminal_settings** out);

/* How the terminal is reached. */

/* ko_c_cm_*; default ko_c_cm_broadcast. */
KO_API int32_t ko_terminal_settings_get_connection_mode(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_connection_mode(ko_terminal_settings* self, int32_t value);
/* The terminal that a broadcast looks for; ko_c_cm_broadcast needs it. */
KO_API int32_t ko_terminal_settings_get_terminal_id(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_terminal_id(ko_terminal_settings* self, ko_string* value);
/* The terminal's address with ko_c_cm_fixed_ip. With ko_c_cm_broadcast the local address to ask from; if empty, every
 * local network is asked. Processes that search at the same time need an address each. */
KO_API int32_t ko_terminal_settings_get_connection_ip_string(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_connection_ip_string(ko_terminal_settings* self, ko_string* value);
/* The terminal's TCP port with ko_c_cm_fixed_ip; default 7784. */
KO_API int32_t ko_terminal_settings_get_connection_ip_port(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_connection_ip_port(ko_terminal_settings* self, int32_t value);
/* True: the library listens and the terminal connects to it. Default false. */
KO_API int32_t ko_terminal_settings_get_connection_listen(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_connection_listen(ko_terminal_settings* self, ko_bool value);
/* The local address to listen on; needed to listen with ko_c_cm_fixed_ip. */
KO_API int32_t ko_terminal_settings_get_connection_listen_ip_string(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_connection_listen_ip_string(ko_terminal_settings* self, ko_string* value);
/* The local TCP port to listen on; default 7784. */
KO_API int32_t ko_terminal_settings_get_connection_listen_ip_port(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_connection_listen_ip_port(ko_terminal_settings* self, int32_t value);
/* Whether a quiet line is probed, and closed when the terminal stays silent; default true. */
KO_API int32_t ko_terminal_settings_is_enabled_keep_alive(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_enabled_keep_alive(ko_terminal_settings* self, ko_bool value);
/* How often a request that timed out is sent again, where the terminal supports that; default 0. */
KO_API int32_t ko_terminal_settings_get_request_repetition(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_request_repetition(ko_terminal_settings* self, int32_t value);
/* Seconds that a sleeping terminal has to wake up before the connection is closed; default 20. */
KO_API int32_t ko_terminal_settings_get_wakeup_timeout(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_wakeup_timeout(ko_terminal_settings* self, int32_t value);

/* The login. */

/* Identifies the maker of the cash register to the terminal; default "0". */
KO_API int32_t ko_terminal_settings_get_integrator_id(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_integrator_id(ko_terminal_settings* self, ko_string* value);
/* The set of ko_c_guide_* that the cash register uses; requests need theirs. Default ko_c_guide_retail. */
KO_API int32_t ko_terminal_settings_get_guides(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_guides(ko_terminal_settings* self, int32_t value);
/* Flags whose meaning the terminal's manufacturer defines; default 0. */
KO_API int32_t ko_terminal_settings_get_manufacturer_flags(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_manufacturer_flags(ko_terminal_settings* self, int32_t value);
/* Whether the login goes on to fetch the card brands (ko_terminal_get_brands); default false. */
KO_API int32_t ko_terminal_settings_is_fetch_brands(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_fetch_brands(ko_terminal_settings* self, ko_bool value);
/* Whether the login goes on to exchange system information; default true. */
KO_API int32_t ko_terminal_settings_is_auto_sys_info(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_auto_sys_info(ko_terminal_settings* self, ko_bool value);
/* Whether the terminal keeps its state from one connection to the next; default false. */
KO_API int32_t ko_terminal_settings_get_persistent_state(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_persistent_state(ko_terminal_settings* self, ko_bool value);
/* Whether the terminal opens and closes the shift by itself; default true. Only with ko_c_guide_unattended. */
KO_API int32_t ko_terminal_settings_is_auto_shift_management(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_auto_shift_management(ko_terminal_settings* self, ko_bool value);
/* Whether the terminal is asked for its fast notification mode; default false. Only with
 * ko_c_guide_austrian_use_cases. */
KO_API int32_t ko_terminal_settings_is_fast_ntf_mode(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_fast_ntf_mode(ko_terminal_settings* self, ko_bool value);

/* Payments. */

/* Whether an approved transaction is committed without ko_terminal_commit. Undefined, the default, means true, but
 * false with ko_c_guide_unattended. */
KO_API int32_t ko_terminal_settings_is_auto_commit(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_auto_commit(ko_terminal_settings* self, ko_bool value);
/* Whether a commit may name a smaller amount than was approved; undefined, the default, is no. Only with
 * ko_c_guide_unattended. */
KO_API int32_t ko_terminal_settings_is_partial_commit(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_partial_commit(ko_terminal_settings* self, ko_bool value);
/* Whether the terminal may approve less than was asked for; default false. */
KO_API int32_t ko_terminal_settings_is_partial_approval(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_partial_approval(ko_terminal_settings* self, ko_bool value);
/* Whether the cardholder may be offered to pay in the card's currency; default true. */
KO_API int32_t ko_terminal_settings_is_dcc(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_dcc(ko_terminal_settings* self, ko_bool value);
/* Whether the terminal may ask for a tip; default true. Only with ko_c_guide_gastro. */
KO_API int32_t ko_terminal_settings_is_tip_allowed(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_tip_allowed(ko_terminal_settings* self, ko_bool value);
/* Seconds that an approved transaction waits for its commit; default 60. Below 0 is refused. At Merivo the library then
 * cancels it and tells nobody; the commit that comes too late fails. */
KO_API int32_t ko_terminal_settings_get_commit_timeout(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_commit_timeout(ko_terminal_settings* self, int32_t value);
/* Seconds that the terminal waits for the cash register to go on; default 60. Below 0 is refused. Only with
 * ko_c_guide_petrol. */
KO_API int32_t ko_terminal_settings_get_proceed_timeout(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_proceed_timeout(ko_terminal_settings* self, int32_t value);
/* The terminal's time-out for QR codes, in seconds; default 600. Only with ko_c_guide_value_added_services. */
KO_API int32_t ko_terminal_settings_get_qrctimeout(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_qrctimeout(ko_terminal_settings* self, int32_t value);
/* The terminal's time-out for a late check-in, in seconds; default 0. Only with ko_c_guide_value_added_services. */
KO_API int32_t ko_terminal_settings_get_late_checkin_timeout(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_late_checkin_timeout(ko_terminal_settings* self, int32_t value);

/* The card reader. */

/* Whether the terminal opens and closes the reader's shutter by itself; default true. Only with
 * ko_c_guide_unattended. */
KO_API int32_t ko_terminal_settings_is_auto_shutter_management(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_auto_shutter_management(ko_terminal_settings* self, ko_bool value);
/* Whether a card may be inserted while the shift is closed; default false. */
KO_API int32_t ko_terminal_settings_is_allow_closed_card_insert(ko_terminal_settings* self, ko_bool* out);
KO_API int32_t ko_terminal_settings_set_allow_closed_card_insert(ko_terminal_settings* self, ko_bool value);
/* Seconds that the terminal waits for a card; default 60. Below 0 is refused. */
KO_API int32_t ko_terminal_settings_get_card_insertion_timeout(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_card_insertion_timeout(ko_terminal_settings* self, int32_t value);
/* Seconds that the terminal waits for the card to be taken out; default 60. Below 0 is refused. */
KO_API int32_t ko_terminal_settings_get_card_removal_timeout(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_card_removal_timeout(ko_terminal_settings* self, int32_t value);

/* The online gateways. In any connection mode but ko_c_cm_gateway they stand beside the terminal, once the settings
 * call for one of them; the other is then there too unless its credentials are null. No text that the library writes
 * shows the credentials, the key or the secret. */

/* The terminal id at Merivo, in digits. When it, the credentials and the customer id are not empty, the settings call
 * for that gateway. */
KO_API int32_t ko_terminal_settings_get_merivo_terminal_id(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_merivo_terminal_id(ko_terminal_settings* self, ko_string* value);
/* The credentials for Merivo, as they follow "Basic ": the Base64 form of "user:password". */
KO_API int32_t ko_terminal_settings_get_merivo_credentials(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_merivo_credentials(ko_terminal_settings* self, ko_string* value);
/* The customer id at Merivo, in digits. */
KO_API int32_t ko_terminal_settings_get_merivo_customer_id(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_merivo_customer_id(ko_terminal_settings* self, ko_string* value);
/* The https URL of Merivo's API; the default, "https://merivo.example/api", is a placeholder. */
KO_API int32_t ko_terminal_settings_get_merivo_base_url(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_merivo_base_url(ko_terminal_settings* self, ko_string* value);
/* The API key for Nubrel. When it, the secret and the host URL are not empty, the settings call for that gateway. */
KO_API int32_t ko_terminal_settings_get_omnichannel_api_key(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_omnichannel_api_key(ko_terminal_settings* self, ko_string* value);
/* The secret that signs requests to Nubrel. */
KO_API int32_t ko_terminal_settings_get_omnichannel_api_secret(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_omnichannel_api_secret(ko_terminal_settings* self, ko_string* value);
/* The https URL of Nubrel's API. "/v2/" is added, unless it has a path that ends with "/" or with "/v2". */
KO_API int32_t ko_terminal_settings_get_omnichannel_host_url(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_omnichannel_host_url(ko_terminal_settings* self, ko_string* value);
/* Seconds to wait for each of Nubrel's answers; default 20. Less than 10 is stored as 10. No exchange with a gateway
 * lasts longer than 30. */
KO_API int32_t ko_terminal_settings_get_omnichannel_host_timeout(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_omnichannel_host_timeout(ko_terminal_settings* self, int32_t value);
/* The transaction types that go to Merivo although their Zarn reference (of format 1 or 4) is the terminal's, each as
 * the bit 1 << (type - 1); default none. Only credit, purchase reservation and cancel reservation count. */
KO_API int32_t ko_terminal_settings_get_prefer_omni_channel(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_prefer_omni_channel(ko_terminal_settings* self, int32_t value);

/* Stored and shown, but without effect: the library writes no log files and speaks one protocol. */

/* A directory for log files. */
KO_API int32_t ko_terminal_settings_get_log_dir(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_log_dir(ko_terminal_settings* self, ko_string* value);
/* A number of log files to keep; default 7. */
KO_API int32_t ko_terminal_settings_get_log_retain_file_count(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_log_retain_file_count(ko_terminal_settings* self, int32_t value);
/* A number of log files in an archive; default 30. */
KO_API int32_t ko_terminal_settings_get_log_file_count_per_archive(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_log_file_count_per_archive(ko_terminal_settings* self, int32_t value);
/* A number of log archives to keep; default 3. */
KO_API int32_t ko_terminal_settings_get_log_retain_archive_count(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_log_retain_archive_count(ko_terminal_settings* self, int32_t value);
/* The name of a network interface. */
KO_API int32_t ko_terminal_settings_get_broadcast_interface(ko_terminal_settings* self, ko_string** out);
KO_API int32_t ko_terminal_settings_set_broadcast_interface(ko_terminal_settings* self, ko_string* value);
/* ko_c_pt_*; default ko_c_pt_zarml. */
KO_API int32_t ko_terminal_settings_get_protocol_type(ko_terminal_settings* self, int32_t* out);
KO_API int32_t ko_terminal_settings_set_protocol_type(ko_terminal_settings* self, int32_t value);

#endif
