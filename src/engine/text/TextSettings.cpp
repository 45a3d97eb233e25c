#include "engine/text/TextSettings.h"

#include <fmt/format.h>

#include "engine/scene/Field.h"
#include "engine/scene/SettingText.h"
#include "engine/text/Font.h"

namespace Engine {

namespace {

template <class... Parts> void ParseWords(std::string_view text, const char* expected, Parts&... parts)
{
    const std::vector<std::string_view> words = SplitSettingList(text, true);
    if (words.empty())
        return;
    if (words.size() != sizeof...(parts))
        throw FieldError(fmt::format("expected \"{}\"", expected));
    auto word = words.begin();
    (ParseSetting(*word++, parts), ...);
}

} // namespace

void ParseSetting(std::string_view text, const Font*& font)
{
    font = Font::Find(text);
    if (!font)
        throw FieldError(fmt::format("there is no font {}", text));
}

void ParseSetting(std::string_view text, TextAlignment& alignment)
{
    alignment = {};
    for (const std::string_view word : SplitSettingList(text, true)) {
        if (word == "left" || word == "center" || word == "right")
            alignment.x = word == "left" ? 0 : word == "right" ? 1 : 0.5f;
        else if (word == "bottom" || word == "middle" || word == "top")
            alignment.y = word == "bottom" ? 0 : word == "top" ? 1 : 0.5f;
        else
            throw FieldError("expected left, center or right, and top, middle or bottom");
    }
}

void ParseSetting(std::string_view text, TextOverflow& overflow)
{
    if (text == "show")
        overflow = TextOverflow::Show;
    else if (text == "cut")
        overflow = TextOverflow::Cut;
    else if (text == "ellipsis")
        overflow = TextOverflow::Ellipsis;
    else
        throw FieldError("expected show, cut or ellipsis");
}

void ParseSetting(std::string_view text, TextOutline& outline)
{
    outline = {};
    ParseWords(text, "width colour", outline.width, outline.color);
}

void ParseSetting(std::string_view text, TextShadow& shadow)
{
    shadow = {};
    ParseWords(text, "x y blur colour", shadow.offset.x, shadow.offset.y, shadow.blur, shadow.color);
}

void ParseSetting(std::string_view text, TextGradient& gradient)
{
    gradient = {};
    ParseWords(text, "top bottom", gradient.top, gradient.bottom);
}

} // namespace Engine
