/*
 * Turns a refund and its payment into checked messages, and these into the text of a signed HTTP
 * request. Ids are checked when the payment is taken from the application and escaped when its URL
 * is made. nubrel_request_text then sets the relative URL behind the API's base path and signs the
 * method, content type, date, meta information and path.
 */
#include "nubrel/requests.h"

#include <openssl/hmac.h>

#include <chrono>

#include "core/ascii.h"
#include "core/encoding.h"
#include "gateway/conversions.h"

namespace kolt {
namespace {

std::optional<std::string> path_segment(const ref<ko_string>& id) {
  if (!id) return std::nullopt;
  // Dots are not escaped, so "." or ".." would be read as a step within the path and lead to
  // another resource.
  require(!id->value.empty() && id->value != "." && id->value != "..");
  return id->value;
}

// Works byte by byte: "a b" becomes "a%20b", and a slash cannot open a new segment.
std::string escaped(std::string_view segment) {
  constexpr std::string_view unreserved = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";
  std::string text;
  for (const char& c : segment) {
    text += unreserved.find(c) != unreserved.npos ? std::string{c} : '%' + encode_hex({&c, 1});
  }
  return text;
}

// An empty path or "/" gives "/v2/", and "/api" gives "/api/v2/". A path that ends in a slash is
// taken as complete: "/api/" stays as it is.
std::string api_base_path(std::string path) {
  constexpr std::string_view doubled = "/v2/v2/";
  if (path.size() <= 1) return "/v2/";
  if (!path.ends_with('/')) path += "/v2/";
  // "/api/v2" has become "/api/v2/v2/" by now; cutting three characters leaves "/api/v2/".
  if (path.size() >= doubled.size() && equal_ignoring_case(path.substr(path.size() - doubled.size()), doubled)) {
    path.resize(path.size() - std::string_view("v2/").size());
  }
  return path;
}

std::string http_date() {
  using namespace std::chrono;
  // Fixed English names, as HTTP wants them whatever the locale. c_encoding counts from Sunday as
  // 0, while months count from 1 and need the subtraction below.
  constexpr std::array weekdays{"Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"};
  constexpr std::array months{"Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"};
  const auto now = floor<seconds>(system_clock::now());
  const sys_days today = floor<days>(now);
  const year_month_day date(today);
  const hh_mm_ss time(now - today);
  return fmt::format("{}, {:02} {} {:04} {:02}:{:02}:{:02} GMT", weekdays[weekday(today).c_encoding()],
                     static_cast<unsigned>(date.day()), months[static_cast<unsigned>(date.month()) - 1],
                     static_cast<int>(date.year()), time.hours().count(), time.minutes().count(),
                     time.seconds().count());
}

// HMAC with SHA-256 gives 32 bytes, which makes 44 characters of base64.
std::string signature_of(std::string_view text, std::string_view secret) {
  std::array<unsigned char, EVP_MAX_MD_SIZE> digest;
  unsigned size = 0;
  if (!HMAC(EVP_sha256(), secret.data(), static_cast<int>(secret.size()),
            reinterpret_cast<const unsigned char*>(text.data()), text.size(), digest.data(), &size)) {
    fail(ko_c_rc_system_error);
  }
  return encode_base64({reinterpret_cast<const char*>(digest.data()), size});
}

}  // namespace

p_nb_request_refund nubrel_refund_request(const ko_transaction_request& request) {
  const traced scope;
  const ref<ko_amount>& amount = request.amount;
  require(amount && amount->exponent <= nubrel_decimals);
  // 5 with exponent 0 becomes 500; 1234 with exponent 2 stays 1234.
  p_nb_request_refund message{.amount_of_money{p_nb_amount_of_money{
      .amount{rescaled(*amount, nubrel_decimals)}, .currency_code{currency_parameters(amount->currency).code}}}};
  if (const auto reference = merchant_reference(request)) message.references = p_nb_references{{reference}};
  return message;
}

p_nb_additional_info_for_request nubrel_payment_of(const ko_transaction_request& request) {
  const traced scope;
  const ref<ko_transaction_data>& data = request.transaction_data;
  require(data && data->omnichannel_payment_id);
  // An absent merchant id passes here as empty and is refused in payment_url.
  return {.merchant_id{path_segment(data->omnichannel_merchant_id)},
          .payment_id{path_segment(data->omnichannel_payment_id)}};
}

std::string payment_url(const p_nb_additional_info_for_request& payment) {
  return fmt::format("{}/payments/{}", escaped(required(payment.merchant_id)), escaped(*payment.payment_id));
}

std::string nubrel_request_text(const ko_terminal_settings& settings, const gateway_url& url,
                                std::string_view relative_url, std::string_view merchant_id,
                                const std::optional<std::string>& body) {
  const std::string_view method = body ? "POST" : "GET", content_type = body ? "application/json" : "";
  // Path, date and meta information are each made once and used for both the signature and the
  // headers. Were the date read twice, the second could change in between and the signature would
  // no longer match.
  const std::string path = api_base_path(url.path).append(relative_url), date = http_date();
  const std::string meta_info =
      encode_base64(fmt::format(R"({{PlatformIdentifier: " C/",APIIdentifier: "Quintaro_KOLTAPI/v2.10.0",)"
                                R"(APICreator: "Quintaro",Integrator: "{}"}})",
                                merchant_id));
  // A GET keeps the line of its content type, left empty.
  const std::string signature = signature_of(
      fmt::format("{}\n{}\n{}\nx-qpm-servermetainfo:{}\n{}\n", method, content_type, date, meta_info, path),
      settings.omnichannel_api_secret->value);

  std::string text = fmt::format("{} {} HTTP/1.1\r\nHost: {}\r\nConnection: Close\r\n", method, path, url.host);
  if (body) text += fmt::format("Content-Type: {}\r\n", content_type);
  text += fmt::format("Accept: application/json\r\nDate: {}\r\nX-QPM-ServerMetaInfo: {}\r\n", date, meta_info);
  text += fmt::format("Authorization: QPM v1HMAC:{}:{}\r\n", settings.omnichannel_api_key->value, signature);
  if (body) text += fmt::format("Content-Length: {}\r\n\r\n{}", body->size(), *body);
  // Without a body, this is the empty line that ends the headers.
  return text + "\r\n";
}

}  // namespace kolt
