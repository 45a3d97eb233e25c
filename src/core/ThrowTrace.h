#pragma once

#include <exception>
#include <string>

namespace Engine {

// The calls that led to the throw of an error, innermost first, one on each line. Empty for an error that was never
// thrown, or so long ago that its trace is forgotten.
std::string TraceOf(std::exception_ptr error);

} // namespace Engine
