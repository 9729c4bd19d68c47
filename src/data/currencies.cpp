#include "data/currencies.h"

using namespace kolt;

namespace {

// Applications store the positions, so a new currency goes at the end.
constexpr ko_currency_parameters ko_v_currency_table[] = {
    {"AED", "UAE Dirham", 2},
    {"AFN", "Afghani", 2},
    {"ALL", "Lek", 2},
    {"AMD", "Armenian Dram", 2},
    {"ANG", "Netherlands Antillean Guilder", 2},
    {"AOA", "Kwanza", 2},
    {"ARS", "Argentine Peso", 2},
    {"AUD", "Australian Dollar", 2},
    {"AWG", "Aruban Florin", 2},
    {"AZN", "Azerbaijanian Manat", 2},  // 10
    {"BAM", "Convertible Mark", 2},
    {"BBD", "Barbados Dollar", 2},
    {"BDT", "Taka", 2},
    {"BGN", "Bulgarian Lev", 2},
    {"BHD", "Bahraini Dinar", 3},
    {"BIF", "Burundi Franc", 0},
    {"BMD", "Bermudian Dollar", 2},
    {"BND", "Brunei Dollar", 2},
    {"BOB", "Boliviano", 2},
    {"BOV", "Mvdol", 2},  // 20
    {"BRL", "Brazilian Real", 2},
    {"BSD", "Bahamian Dollar", 2},
    {"BTN", "Ngultrum", 2},
    {"BWP", "Pula", 2},
    {"BYN", "Belarusian Ruble", 2},
    {"BYR", "Belarusian Ruble", 0},
    {"BZD", "Belize Dollar", 2},
    {"CAD", "Canadian Dollar", 2},
    {"CDF", "Congolese Franc", 2},
    {"CHE", "WIR Euro", 2},  // 30
    {"CHF", "Swiss Franc", 2},
    {"CHW", "WIR Franc", 2},
    {"CLF", "Unidad de Fomento", 4},
    {"CLP", "Chilean Peso", 0},
    {"CNY", "Yuan Renminbi", 2},
    {"COP", "Colombian Peso", 2},
    {"COU", "Unidad de Valor Real", 2},
    {"CRC", "Costa Rican Colon", 2},
    {"CUC", "Peso Convertible", 2},
    {"CUP", "Cuban Peso", 2},  // 40
    {"CVE", "Cabo Verde Escudo", 2},
    {"CZK", "Czech Koruna", 2},
    {"DJF", "Djibouti Franc", 0},
    {"DKK", "Danish Krone", 2},
    {"DOP", "Dominican Peso", 2},
    {"DZD", "Algerian Dinar", 2},
    {"EGP", "Egyptian Pound", 2},
    {"ERN", "Nakfa", 2},
    {"ETB", "Ethiopian Birr", 2},
    {"EUR", "Euro", 2},  // 50
    {"FJD", "Fiji Dollar", 2},
    {"FKP", "Falkland Islands Pound", 2},
    {"GBP", "Pound Sterling", 2},
    {"GEL", "Lari", 2},
    {"GHS", "Ghana Cedi", 2},
    {"GIP", "Gibraltar Pound", 2},
    {"GMD", "Dalasi", 2},
    {"GNF", "Guinea Franc", 0},
    {"GTQ", "Quetzal", 2},
    {"GYD", "Guyana Dollar", 2},  // 60
    {"HKD", "Hong Kong Dollar", 2},
    {"HNL", "Lempira", 2},
    {"HRK", "Kuna", 2},
    {"HTG", "Gourde", 2},
    {"HUF", "Forint", 2},
    {"IDR", "Rupiah", 2},
    {"ILS", "New Israeli Sheqel", 2},
    {"INR", "Indian Rupee", 2},
    {"IQD", "Iraqi Dinar", 3},
    {"IRR", "Iranian Rial", 2},  // 70
    {"ISK", "Iceland Krona", 0},
    {"JMD", "Jamaican Dollar", 2},
    {"JOD", "Jordanian Dinar", 3},
    {"JPY", "Yen", 0},
    {"KES", "Kenyan Shilling", 2},
    {"KGS", "Som", 2},
    {"KHR", "Riel", 2},
    {"KMF", "Comoro Franc", 0},
    {"KPW", "North Korean Won", 2},
    {"KRW", "Won", 0},  // 80
    {"KWD", "Kuwaiti Dinar", 3},
    {"KYD", "Cayman Islands Dollar", 2},
    {"KZT", "Tenge", 2},
    {"LAK", "Kip", 2},
    {"LBP", "Lebanese Pound", 2},
    {"LKR", "Sri Lanka Rupee", 2},
    {"LRD", "Liberian Dollar", 2},
    {"LSL", "Loti", 2},
    {"LYD", "Libyan Dinar", 3},
    {"MAD", "Moroccan Dirham", 2},  // 90
    {"MDL", "Moldovan Leu", 2},
    {"MGA", "Malagasy Ariary", 2},
    {"MKD", "Denar", 2},
    {"MMK", "Kyat", 2},
    {"MNT", "Tugrik", 2},
    {"MOP", "Pataca", 2},
    {"MRO", "Ouguiya", 2},
    {"MUR", "Mauritius Rupee", 2},
    {"MVR", "Rufiyaa", 2},
    {"MWK", "Malawi Kwacha", 2},  // 100
    {"MXN", "Mexican Peso", 2},
    {"MXV", "Mexican Unidad de Inversion (UDI)", 2},
    {"MYR", "Malaysian Ringgit", 2},
    {"MZN", "Mozambique Metical", 2},
    {"NAD", "Namibia Dollar", 2},
    {"NGN", "Naira", 2},
    {"NIO", "Cordoba Oro", 2},
    {"NOK", "Norwegian Krone", 2},
    {"NPR", "Nepalese Rupee", 2},
    {"NZD", "New Zealand Dollar", 2},  // 110
    {"OMR", "Rial Omani", 3},
    {"PAB", "Balboa", 2},
    {"PEN", "Sol", 2},
    {"PGK", "Kina", 2},
    {"PHP", "Philippine Peso", 2},
    {"PKR", "Pakistan Rupee", 2},
    {"PLN", "Zloty", 2},
    {"PTS", "VM Loyalty", 0},
    {"PYG", "Guarani", 0},
    {"QAR", "Qatari Rial", 2},  // 120
    {"RON", "Romanian Leu", 2},
    {"RSD", "Serbian Dinar", 2},
    {"RUB", "Russian Ruble", 2},
    {"RWF", "Rwanda Franc", 0},
    {"SAR", "Saudi Riyal", 2},
    {"SBD", "Solomon Islands Dollar", 2},
    {"SCR", "Seychelles Rupee", 2},
    {"SDG", "Sudanese Pound", 2},
    {"SEK", "Swedish Krona", 2},
    {"SGD", "Singapore Dollar", 2},  // 130
    {"SHP", "Saint Helena Pound", 2},
    {"SLL", "Leone", 2},
    {"SOS", "Somali Shilling", 2},
    {"SRD", "Surinam Dollar", 2},
    {"SSP", "South Sudanese Pound", 2},
    {"STD", "Dobra", 2},
    {"SVC", "El Salvador Colon", 2},
    {"SYP", "Syrian Pound", 2},
    {"SZL", "Lilangeni", 2},
    {"THB", "Baht", 2},  // 140
    {"TJS", "Somoni", 2},
    {"TMT", "Turkmenistan New Manat", 2},
    {"TND", "Tunisian Dinar", 3},
    {"TOP", "Pa’anga", 2},
    {"TRY", "Turkish Lira", 2},
    {"TTD", "Trinidad and Tobago Dollar", 2},
    {"TWD", "New Taiwan Dollar", 2},
    {"TZS", "Tanzanian Shilling", 2},
    {"UAH", "Hryvnia", 2},
    {"UGX", "Uganda Shilling", 0},  // 150
    {"USD", "US Dollar", 2},
    {"USN", "US Dollar (Next day)", 2},
    {"UYI", "Uruguay Peso en Unidades Indexadas (URUIURUI)", 0},
    {"UYU", "Peso Uruguayo", 2},
    {"UZS", "Uzbekistan Sum", 2},
    {"VEF", "Bolívar", 2},
    {"VND", "Dong", 0},
    {"VUV", "Vatu", 0},
    {"WST", "Tala", 2},
    {"XAF", "CFA Franc BEAC", 0},  // 160
    {"XAG", "Silver", 0},
    {"XAU", "Gold", 0},
    {"XBA", "Bond Markets Unit European Composite Unit (EURCO)", 0},
    {"XBB", "Bond Markets Unit European Monetary Unit (E.M.U.-6)", 0},
    {"XBC", "Bond Markets Unit European Unit of Account 9 (E.U.A.-9)", 0},
    {"XBD", "Bond Markets Unit European Unit of Account 17 (E.U.A.-17)", 0},
    {"XCD", "East Caribbean Dollar", 2},
    {"XDR", "SDR (Special Drawing Right)", 0},
    {"XOF", "CFA Franc BCEAO", 0},
    {"XPD", "Palladium", 0},  // 170
    {"XPF", "CFP Franc", 0},
    {"XPT", "Platinum", 0},
    {"XSU", "Sucre", 0},
    {"XTS", "Codes specifically reserved for testing purposes", 0},
    {"XUA", "ADB Unit of Account", 0},
    {"XXX", "The codes assigned for transactions where no currency is involved", 0},
    {"YER", "Yemeni Rial", 2},
    {"ZAR", "Rand", 2},
    {"ZMW", "Zambian Kwacha", 2},
    {"ZWL", "Zimbabwe Dollar", 2},  // 180
};
static_assert(std::string_view(ko_v_currency_table[currency_chf - 1].code) == "CHF");

}  // namespace

bool kolt::is_currency(int32_t number) { return number >= 1 && number <= std::ssize(ko_v_currency_table); }

const ko_currency_parameters& kolt::currency_parameters(int32_t number, ko_trace_point at) {
  require(is_currency(number), at);
  return ko_v_currency_table[number - 1];
}

int32_t kolt::currency_with_code(std::string_view code) {
  for (int32_t number = 1; is_currency(number); ++number) {
    if (code == ko_v_currency_table[number - 1].code) return number;
  }
  return 0;
}

std::string ko_currency_item::to_string() const {
  return fmt::format("currency_item(currency='{}' type={})", currency_parameters(currency).code, currency_type);
}
