#include "framework/ui/TextBase.h"

#include "engine/text/Label.h"

REGISTER_COMPONENT(Orvel::UI::TextBase);
REGISTER_COMPONENT(Orvel::UI::UGUIText, Orvel::UI::TextBase);
REGISTER_COMPONENT(Orvel::UI::RichTextLabel, Orvel::UI::TextBase);

namespace Orvel::UI {

const std::string& TextBase::Text() const
{
    return GetLabel()->Text();
}

void TextBase::SetText(std::string_view text)
{
    GetLabel()->SetText(text);
}

Color TextBase::GetColor() const
{
    return GetLabel()->GetColor();
}

void TextBase::SetColor(Color color)
{
    GetLabel()->SetColor(color);
}

Ref<Label> TextBase::GetLabel() const
{
    if (!_cache)
        _cache = GetNode()->Get<Label>();
    return _cache;
}

} // namespace Orvel::UI
