#include "ui/text/RichTextExtensions.h"

#include "core/Format.h"
#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "shared/helpers/AsyncTaskHelper.h"
#include "ui/NumberExtensions.h"
#include "ui/text/CountingSound.h"

#include <numbers>

namespace {

constexpr float CountingSwell = 0.2f;

Task<> RevealAsync(Component& owner, Ref<Label> text, float interval, int count, CancelToken token)
{
    text->SetVisibleCharacters(0);
    while (text->VisibleCharacters() < count) {
        co_await Delay(interval, TimeBase::Game, token);
        text->SetVisibleCharacters(text->VisibleCharacters() + 1);
    }
}

Task<> CountAsync(Component& owner, float duration, bool playSe, std::function<void(float)> show)
{
    std::optional<CountingSound> ticking;
    if (playSe && duration > 0)
        ticking.emplace();
    co_await AsyncTaskHelper::SetIntervalAsync(owner, duration, std::move(show));
}

Task<> RaiseAsync(Ref<Label> text, int number, int beforeNumber, float duration, bool playSe,
                  std::function<std::string(int)> write)
{
    return CountAsync(*text, duration, playSe, [=](float progress) {
        text->GetRect()->SetScale(1 + CountingSwell * std::sin(progress * std::numbers::pi_v<float>));
        // Calculated in double, because a float is not precise enough for large scores.
        const int shown = Truncate(std::lerp(double(beforeNumber), double(number), double(Clamp01(progress))));
        text->SetText(write(shown));
    });
}

} // namespace

void RichTextExtensions::SetInt(Ref<Label> text, float number)
{
    SetInt(text, Truncate(number));
}

void RichTextExtensions::SetCoinAmountWithIcon(Ref<Label> text, int amount)
{
    text->SetText(Format("<sprite=0>{0:N0}", amount));
}

Task<> RichTextExtensions::PlaySimpleShowWithIntervalTimeAsync(Ref<Label> text, float interval,
                                                               std::optional<int> showCharCount, CancelToken token)
{
    return RevealAsync(*text, text, interval, showCharCount.value_or(text->Length()), token);
}

Task<> RichTextExtensions::PlaySimpleShowWithTotalTimeAsync(Ref<Label> text, float totalTime,
                                                            std::optional<int> showCharCount, CancelToken token)
{
    const int count = showCharCount.value_or(text->Length());
    if (count < 1)
        return {};
    return RevealAsync(*text, text, totalTime / static_cast<float>(count), count, token);
}

Task<> RichTextExtensions::PlayRaiseDurationTimeAsync(Ref<Label> text, int number, int beforeNumber, float duration,
                                                      int digit, std::string prefix, std::string postfix, bool playSe)
{
    const std::string pattern = fmt::format("{{0:D{}}}", digit);
    return RaiseAsync(text, number, beforeNumber, duration, playSe,
                      [=](int shown) { return prefix + Format(pattern, shown) + postfix; });
}

Task<> RichTextExtensions::PlayRaiseAmountAsync(Ref<Label> text, int amount, int formerAmount, float duration)
{
    return RaiseAsync(text, amount, formerAmount, duration, true, NumberExtensions::ToCommaString);
}
