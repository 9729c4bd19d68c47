/* Receipt formatters turn the receipt items of print data into receipt texts: by one of four predefined layouts, by a
 * layout that the application describes, or by its own code. Install one with ko_terminal_set_receipt_formatter.
 * The terminal sends receipt items only where the print options asked for ko_c_pfmt_fields_only at the login. */
#ifndef KOLTAPI_RECEIPT_FORMATTER_H
#define KOLTAPI_RECEIPT_FORMATTER_H

#include "types.h"

typedef struct ko_receipt_formatter ko_receipt_formatter;

/* Replaces the receipts of the print data by what the terminal's formatter makes of its receipt items. Does nothing for
 * null print data, without receipt items or without a formatter. When the formatter fails, its code is answered and the
 * list holds the receipts made until then. A layout needs a print option for each of cardholder and merchant. */
KO_API int32_t ko_process_print_receipts(ko_terminal* terminal, ko_print_data* print_data);

/* ---- Predefined layouts ---- */

/* One labelled value a line, with currency conversion, installments and the disclaimer. Owned. */
KO_API int32_t ko_normal_receipt_formatter_create(ko_receipt_formatter** out);
/* Several values to a labelled line; no currency conversion, no installments. Owned. */
KO_API int32_t ko_compact_receipt_formatter_create(ko_receipt_formatter** out);
/* The references in one run without labels; no amounts but a balance. Owned. */
KO_API int32_t ko_super_compact_receipt_formatter_create(ko_receipt_formatter** out);
/* Card, date and references in one run, then the total and the currency conversion. Owned. */
KO_API int32_t ko_ultra_compact_receipt_formatter_create(ko_receipt_formatter** out);

/* ---- A layout of the application ---- */

/* What an element prints. Without a comment: the receipt item of the same name (whose ko_c_rit_* number is another).
 * Amounts, rates and markups get their decimal point from the exponent item that belongs to them, or the currency. */
enum ko_c_receipt_field {
  ko_c_field_text = 0,             /* the element's text or label */
  ko_c_field_user_id = 1,          /* of the terminal object */
  ko_c_field_pos_id = 2,           /* of the terminal object */
  ko_c_field_transaction_type = 3, /* the receipt type, translated */
  ko_c_field_separator = 4,        /* dashes across the whole width */
  ko_c_field_header = 5,           /* the receipt header of the configuration data */
  ko_c_field_act_id = 6,
  ko_c_field_acc_per = 7,
  ko_c_field_acq_id = 8,
  ko_c_field_aid = 9,
  ko_c_field_amount = 10,
  ko_c_field_amount_dcc = 11,
  ko_c_field_amount_other = 12,
  ko_c_field_auth_code = 13,
  ko_c_field_brand_name = 14,
  ko_c_field_currency = 15,
  ko_c_field_currency_dcc = 16,
  ko_c_field_dcc_disclaimer = 17,
  ko_c_field_disclaimer = 18,
  ko_c_field_exponent = 19,
  ko_c_field_exponent_dcc = 20,
  ko_c_field_markup_dcc = 21,
  ko_c_field_markup_exponent_dcc = 22,
  ko_c_field_card_number_printable_merchant = 23,
  ko_c_field_card_number_printable_cardholder = 24,
  ko_c_field_rate_dcc = 25,
  ko_c_field_rate_exponent_dcc = 26,
  ko_c_field_date = 27, /* DD.MM.YYYY */
  ko_c_field_time = 28, /* HH:MM:SS */
  ko_c_field_trm_id = 29,
  ko_c_field_trx_ref_num = 30,
  ko_c_field_trx_seq_cnt = 31,
  ko_c_field_pos_entry_mode = 32,
  ko_c_field_card_expiry_date = 33,
  ko_c_field_card_number_enc = 34,
  ko_c_field_amount_saldo = 35,
  ko_c_field_ecr_seq_counter = 36,
  ko_c_field_number_of_installments = 37,
  ko_c_field_installment_disclaimer = 38,
  ko_c_field_tender_name = 39,
  ko_c_field_tender_or_brand_name = 40, /* the brand name where there is no tender name */
  ko_c_field_markup_dcc_regulated = 41,
  ko_c_field_markup_exponent_dcc_regulated = 42,
  ko_c_field_rate_dcc_regulated = 43,
  ko_c_field_rate_exponent_dcc_regulated = 44,
  ko_c_field_original_trans_ref = 45,
  ko_c_field_key_pan_receipt_index = 46, /* at least two digits */
  ko_c_field_pan_receipt_dol_index = 47, /* at least two digits */
  ko_c_field_amount_installment_fee = 48,
  ko_c_field_amount_installment_first = 49,
  ko_c_field_amount_installment_one = 50,
  ko_c_field_amount_installment_total = 51,
  ko_c_field_amount_reservation = 52,
  ko_c_field_amount_tip = 53,
  ko_c_field_auth_reslt = 54,
  ko_c_field_auth_resp_c = 55,
  ko_c_field_auth_resp_text_c = 56,
  ko_c_field_clerk_identifier = 57,
  ko_c_field_fuel_dispenser_number = 58,
  ko_c_field_interest_installment = 59,
  ko_c_field_merchant_tid = 60,
  ko_c_field_multi_account_index = 61,
  ko_c_field_multi_contract_index = 62,
  ko_c_field_original_aid = 63,
  ko_c_field_original_brand_name = 64,
  ko_c_field_original_card_country_code = 65,
  ko_c_field_original_card_number_printable = 66,
  ko_c_field_original_tender_name = 67,
  ko_c_field_posdnumber = 68,
  ko_c_field_pan_receipt_dol = 69,
  ko_c_field_pre_authorization_exp_date = 70,
  ko_c_field_receipt_number = 71,
  ko_c_field_shift_number = 72,
  ko_c_field_card_product_type = 73,
  ko_c_field_account_type = 74,
  ko_c_field_surcharge_amount = 75,
  ko_c_field_original_trans_seq = 76,
  ko_c_field_reversal_sequence = 77, /* on a reversal "?" and original_trans_seq, else nothing */
};

/* A text in the language of the terminal's configuration data. */
enum ko_c_receipt_label {
  ko_c_label_none = 0,
  ko_c_label_credit = 1,
  ko_c_label_purchase = 2,
  ko_c_label_reversal = 3,
  ko_c_label_attendant_id = 4,
  ko_c_label_ecr_id = 5,
  ko_c_label_ecr_seq_counter = 6,
  ko_c_label_trm_id = 7,
  ko_c_label_act_id = 8,
  ko_c_label_aid = 9,
  ko_c_label_trx_seq_cnt = 10,
  ko_c_label_transaction_amount = 11,
  ko_c_label_local_curr = 12,
  ko_c_label_rate = 13,
  ko_c_label_installment_payment = 14,
  ko_c_label_no_installments = 15,
  ko_c_label_trx_ref_no = 16,
  ko_c_label_original_trans_ref = 17,
  ko_c_label_auth_code = 18,
  ko_c_label_total_eft = 19,
  ko_c_label_cardholder = 20,
  ko_c_label_merchant = 21,
  ko_c_label_saldo = 22,
  ko_c_label_att_ecr_id_seq = 23,
  ko_c_label_eft_ref_no = 24,
  ko_c_label_expiration_date = 25,
  ko_c_label_exp = 26,
  ko_c_label_trm_act_id = 27,
  ko_c_label_seq_ref_aut = 28,
  ko_c_label_epf = 29,
  ko_c_label_seq_aut = 30,
  ko_c_label_account_type = 31,
  ko_c_label_surcharge_amount = 32,
  ko_c_label_acq_id = 33,
  ko_c_label_product = 34,
  ko_c_label_rev_seq_cnt = 35,
  ko_c_label_markup_dcc = 36,
};

enum ko_c_receipt_alignment {
  ko_c_align_left = 0,
  ko_c_align_right = 1,
  ko_c_align_center = 2,
};

/* When a line is printed. Whatever its condition, a line that asks for data and has none to show is left out. */
enum ko_c_receipt_condition {
  ko_c_when_always = 0,
  ko_c_when_ecr_info = 1,     /* unless ko_c_pflag_suppress_ecr_info */
  ko_c_when_eft_info = 2,     /* unless ko_c_pflag_suppress_eft_info */
  ko_c_when_signature = 3,    /* a signature_line item other than "0", unless ko_c_pflag_suppress_signature */
  ko_c_when_any_field = 4,    /* a field of the line has data */
  ko_c_when_installments = 5, /* there is a number_of_installments item */
  ko_c_when_dcc = 6,          /* there is an amount_dcc item */
  ko_c_when_all_fields = 7,   /* the line has fields, and all have data */
  ko_c_when_header = 8,       /* unless ko_c_pflag_suppress_header */
  ko_c_when_footer = 9,       /* unless ko_c_pflag_suppress_footer */
  ko_c_when_reversal = 10,    /* the receipt type is ko_c_rt_reversal */
};

typedef struct ko_receipt_element_definition {
  uint32_t field;        /* ko_c_field_* */
  uint32_t alignment;    /* ko_c_align_* */
  const char* text;      /* UTF-8, or null. With a label: required, one "%s" for the label, after it "%%" for a "%" */
  uint32_t label;        /* ko_c_label_* */
  uint32_t receipt_type; /* ko_c_rt_*: only on receipts of this type; 0: on all */
} ko_receipt_element_definition;

/* Elements of the same alignment follow each other without a gap. A line without elements is a row of `pad`. */
typedef struct ko_receipt_line_definition {
  const ko_receipt_element_definition* elements;
  uint64_t count;
  uint32_t condition; /* ko_c_when_* */
  char pad;           /* fills the row to the print width; printable ASCII */
} ko_receipt_line_definition;

/* A receipt is the header of the configuration data, its recipient's lines, and the summary if it has a balance. */
typedef struct ko_receipt_definition {
  const ko_receipt_line_definition* cardholder_lines;
  uint64_t cardholder_line_count;
  const ko_receipt_line_definition* merchant_lines;
  uint64_t merchant_line_count;
  const ko_receipt_line_definition* summary_lines;
  uint64_t summary_line_count;
  const char* not_available; /* printed for a field without data; required, may be empty */
} ko_receipt_definition;

/* Creates a formatter from a deep copy of the definition; one that breaks a rule above is refused. Owned. */
KO_API int32_t ko_custom_receipt_formatter_create(ko_receipt_formatter** out, const ko_receipt_definition* definition);

/* ---- Code of the application ---- */

/* Appends the receipts (ko_receipt_create) for one entry of the receipt items to `receipts`, and answers ko_c_rc_ok;
 * any other code ends the run. The objects are borrowed. It may be called on a thread of the library. For the
 * terminal's answers it runs under a lock, and its requests and commands get ko_c_rc_request_pending. */
typedef int32_t (*ko_receipt_format)(ko_terminal* terminal, ko_receipt_items* items, ko_list* receipts, void* user);

typedef struct ko_receipt_formatter_record {
  ko_receipt_format format;
  void* user; /* handed to every call of `format` */
} ko_receipt_formatter_record;

/* Creates a formatter that calls the application. The record is copied; one without `format` is refused. Owned. */
KO_API int32_t ko_receipt_formatter_create(ko_receipt_formatter** out, const ko_receipt_formatter_record* record);

#endif
