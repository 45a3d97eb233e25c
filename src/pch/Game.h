#pragma once
// Precompiled for the tools. The game speaks the engine's words without a prefix.

#include "pch/Standard.h"

namespace Engine {
}
using namespace Engine;
