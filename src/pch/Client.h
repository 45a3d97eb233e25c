#pragma once
// The precompiled header of the client. A change to any header that is included here recompiles the whole client, so
// keep the list short.

#include "pch/Engine.h"
#include "pch/Rules.h"
