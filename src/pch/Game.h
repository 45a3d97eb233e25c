#pragma once
// The precompiled header of the tools. The precompiled headers of the client and the server include it. Code
// outside the engine can use the engine's names without the prefix Engine::.

#include "pch/Standard.h"

namespace Engine {
}
using namespace Engine;
