#include "features/characters/top/CharacterAbstractView.h"

#include "core/Strings.h"
#include "master/characters/CharacterMaster.h"

REGISTER_COMPONENT(CharacterAbstractView);

namespace {

// Returns how many bytes the first code point has; 0 for an empty text.
std::size_t FirstLetterLength(std::string_view text)
{
    std::size_t length = text.empty() ? 0 : 1;
    while (length < text.size() && (text[length] & 0xC0) == 0x80)
        ++length;
    return length;
}

} // namespace

std::string CharacterAbstractView::GetKernedString(std::string_view name)
{
    constexpr std::string_view Dot = "・";
    std::string kerned;
    while (!name.empty()) {
        std::size_t length = FirstLetterLength(name);
        if (const std::string_view rest = name.substr(length); rest.starts_with(Dot) && rest != Dot) {
            length += Dot.size() + FirstLetterLength(rest.substr(Dot.size()));
            kerned += fmt::format("<cspace=-0.3em>{}</cspace>", name.substr(0, length));
        } else {
            kerned += name.substr(0, length);
        }
        name.remove_prefix(length);
    }
    return kerned;
}

void CharacterAbstractView::SetData(const CharacterMaster* character)
{
    _charaNameEn->SetText(ToUpper(character->FullNameEnglish));
    _charaNameJp->SetText(GetKernedString(character->FullName));
    _unitName->SetText(character->Unit()->Name);
    if (const auto color = ParseColor(character->ColorCode))
        _charaNameBGImage->SetColor(color->WithAlpha(CharaNameBGImageAlpha));
}
