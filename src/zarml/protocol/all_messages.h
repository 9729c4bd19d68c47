// Every message of the terminal protocol, for those who need them all; one subject alone compiles faster.
#pragma once

#include "zarml/protocol/messages/admin.h"
#include "zarml/protocol/messages/dialog.h"
#include "zarml/protocol/messages/financial.h"
#include "zarml/protocol/messages/generic.h"
#include "zarml/protocol/messages/non_financial.h"
#include "zarml/protocol/messages/status.h"
