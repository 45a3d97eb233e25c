#include "engine/canvas/ChildAlignment.h"

#include "core/Strings.h"
#include "engine/scene/Field.h"

namespace Engine {

void ParseSetting(std::string_view text, ChildAlignment& alignment)
{
    constexpr std::string_view Words[] = {"left", "center", "right", "top", "middle", "bottom"};
    alignment = {};
    for (const std::string& word : Split(text, ' ')) {
        const auto index = std::ranges::find(Words, word) - Words;
        if (index == std::ssize(Words) || alignment.fraction[index / 3])
            throw FieldError("expected left, center or right, and top, middle or bottom");
        alignment.fraction[index / 3] = static_cast<float>(index % 3) / 2;
    }
}

} // namespace Engine
