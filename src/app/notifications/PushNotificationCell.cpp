#include "app/notifications/PushNotificationCell.h"

#include "core/Utf8.h"
#include "engine/text/Font.h"

REGISTER_COMPONENT(PushNotificationCell, HorizontalSlidingCell);

namespace {

constexpr float SecondsBeforeScrolling = 1;
constexpr float SecondsAfterScrolling = 2;

void ShowDrawable(Ref<LoopText> line, std::string_view text)
{
    std::u32string characters = Utf8::Decode(text);
    std::ranges::replace(characters, U'\n', U' ');
    std::erase_if(characters, [](char32_t character) { return !Font::Default().HasCharacter(character); });
    line->GetNode()->SetActive(!characters.empty());
    line->SetText(Utf8::Encode(characters));
}

} // namespace

void PushNotificationCell::Initialize(const PushMessage& notification)
{
    ShowDrawable(_title, notification.Title);
    ShowDrawable(_message, notification.Body);
}

Task<> PushNotificationCell::WaitStandbyAnimationAsync(CancelToken token)
{
    co_await Race(ScrollTextsAsync(token), _button->NextClick(token));
}

Task<> PushNotificationCell::ScrollTextsAsync(CancelToken token)
{
    co_await Delay(SecondsBeforeScrolling, TimeBase::Game, token);
    co_await WhenAll(_title->PlayAsync(1), _message->PlayAsync(1));
    co_await Delay(SecondsAfterScrolling, TimeBase::Game, token);
}
