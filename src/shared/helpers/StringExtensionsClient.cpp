#include "shared/helpers/StringExtensions.h"

#include "engine/math/Color.h"

namespace Orvel::Extensions {

std::string SetColor(std::string_view text, Color color)
{
    return fmt::format("<color={}>{}</color>", color.ToHex(), text);
}

} // namespace Orvel::Extensions
