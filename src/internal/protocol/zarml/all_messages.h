// Every message of the terminal protocol, for those who need them all; one subject alone compiles faster.
#pragma once

#include "internal/protocol/zarml/messages/admin.h"
#include "internal/protocol/zarml/messages/dialog.h"
#include "internal/protocol/zarml/messages/financial.h"
#include "internal/protocol/zarml/messages/generic.h"
#include "internal/protocol/zarml/messages/non_financial.h"
#include "internal/protocol/zarml/messages/status.h"
