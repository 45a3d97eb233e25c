#include "engine/scene/Layers.h"

#include "engine/scene/SettingText.h"

#include <map>
#include <string>

namespace Engine {

int LayerNamed(std::string_view name)
{
    constexpr int FirstNamedLayer = 1000;
    static std::map<std::string, int, std::less<>> numbers{{"Default", 0}};

    if (name.find_first_not_of("0123456789") == name.npos)
        return ParsedSetting<int>(name);
    return numbers.try_emplace(std::string(name), FirstNamedLayer + static_cast<int>(numbers.size())).first->second;
}

void ParseSetting(std::string_view text, LayerNumber& layer)
{
    layer = LayerNumber{LayerNamed(text)};
}

} // namespace Engine
