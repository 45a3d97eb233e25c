#include "engine/layout/LayoutError.h"

#include <fmt/format.h>

namespace Engine {

std::string SourceLine::ToString() const
{
    return fmt::format("{}:{}", file ? *file : "?", line);
}

LayoutError::LayoutError(const SourceLine& source, std::string_view subject, std::string_view problem)
    : std::runtime_error(fmt::format("{}: {}: {}", source.ToString(), subject, problem))
{
}

} // namespace Engine
