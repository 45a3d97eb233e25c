#pragma once
// Precompiled for the client. A change to a header named here recompiles all of it: keep the list short.

#include "pch/Engine.h"
#include "pch/Rules.h"
