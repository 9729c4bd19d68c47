/* The one header that an application includes. The rules that hold for every function are in base.h. */
#ifndef KOLTAPI_KOLTAPI_H
#define KOLTAPI_KOLTAPI_H

#include "base.h"
#include "constants.h"
#include "containers.h"
#include "error_message.h"
#include "logger.h"
#include "object.h"
#include "receipt_formatter.h"
#include "request_kind.h"
#include "terminal_features.h"
#include "values.h"

#endif
