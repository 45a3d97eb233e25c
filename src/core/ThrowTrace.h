#pragma once

#include <exception>
#include <string>

namespace Engine {

// The calls that led to the throw of an error, innermost first, one on each line. Empty when the error was never
// thrown, or when there have been too many other throws since.
std::string TraceOf(std::exception_ptr error);

} // namespace Engine
