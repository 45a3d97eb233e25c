#include "engine/layout/Theme.h"

#include "engine/layout/ThemeSheet.h"

namespace Engine {

std::string Theme::Text(std::string_view name)
{
    static const SourceLine inCode{std::make_shared<const std::string>("content/theme"), 0};
    return ThemeSheet::Current().Substitute({"Theme", "$" + std::string(name), inCode});
}

Color Theme::ColorOf(std::string_view name)
{
    return Get<Color>(name);
}

float Theme::Number(std::string_view name)
{
    return Get<float>(name);
}

void Theme::Add(std::string_view xml)
{
    ThemeSheet::Current().Add(XmlElement::Parse(xml, "theme"));
}

} // namespace Engine
