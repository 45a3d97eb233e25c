#include "live/display/LiveMusicInfoAnimation.h"

#include "core/Utf8.h"
#include "engine/text/Markup.h"
#include "live/start/LiveStartInfo.h"

REGISTER_COMPONENT(LiveMusicInfoAnimation);

Task<> LiveMusicInfoAnimation::PlayAsync(std::shared_ptr<const LiveStartInfo> info, std::string passiveData)
{
    // A raid is announced like any other live, so the panel's special upper edge for raids is not shown.
    _raidActiveObject->SetActive(false);
    _raidInactiveObject->SetActive(true);
    const auto [title, subtitle] = info->GetMusicInfo();
    ShowTitle(title);
    _author->SetText(EscapeMarkup(subtitle));
    _passiveText->SetText(passiveData);
    _passiveText->GetNode()->Parent()->SetActive(!passiveData.empty());

    SetActive(true);
    _animation->Play();
    co_await _songNameAnimation->PlayToEnd();
    GetNode()->Destroy();
}

// Shows the title in white, except for its first character, which keeps the colour of the label.
void LiveMusicInfoAnimation::ShowTitle(std::string_view title)
{
    const std::u32string characters = Utf8::Decode(title);
    const bool isLatin = std::ranges::all_of(characters, [](char32_t character) { return character <= 255; });
    const std::string first = Utf8::Encode(characters.substr(0, 1));
    const std::string rest = Utf8::Encode(characters.substr(std::min<std::size_t>(1, characters.size())));
    _musicNames[isLatin]->SetText(EscapeMarkup(first) + "<color=white>" + EscapeMarkup(rest));
}
