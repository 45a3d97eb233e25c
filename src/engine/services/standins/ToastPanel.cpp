#include "engine/services/standins/ToastPanel.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "engine/tasks/Waits.h"
#include "engine/text/Label.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(ToastPanel);

void ToastPanel::Show(std::string text)
{
    _label->SetText(std::move(text));
    _showing.Cancel();
    _showing = FadeInAndOutAsync();
}

Task<> ToastPanel::FadeInAndOutAsync()
{
    constexpr float LeastSeconds = 2;
    constexpr float MostSeconds = 5; // longer texts, such as web addresses, are not read to the end
    constexpr float SecondsToReadACharacter = 0.2f;
    constexpr float FadeSeconds = 0.15f;
    const float seconds = std::clamp(SecondsToReadACharacter * float(_label->Length()), LeastSeconds, MostSeconds);
    co_await Animate(this, Animated::Alpha(_group), 1, FadeSeconds, {.timeBase = TimeBase::Real});
    co_await Delay(seconds - 2 * FadeSeconds, TimeBase::Real);
    co_await Animate(this, Animated::Alpha(_group), 0, FadeSeconds, {.timeBase = TimeBase::Real});
    Destroy(GetNode());
}

} // namespace Engine
