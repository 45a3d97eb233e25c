#pragma once
// The precompiled header of the tools, and part of those for client and server. All code outside the engine uses the
// engine's names without the prefix Engine::.

#include "pch/Standard.h"

namespace Engine {
}
using namespace Engine;
