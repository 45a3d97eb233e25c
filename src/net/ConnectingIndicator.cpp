#include "net/ConnectingIndicator.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(ConnectingIndicator, Component);

namespace {

constexpr float FadeStart = 0.1f;
constexpr float FadeSeconds = 0.2f;
constexpr float LowestBar = 10;
constexpr float HighestBar = 36;
constexpr float RadiansPerSecond = 8;
constexpr float RadiansBetweenBars = 1.1f;

} // namespace

void ConnectingIndicator::UpdateLate()
{
    _shownSeconds = _canvas->IsEnabled() ? _shownSeconds + Clock::RealDelta() : 0;
    _group->SetAlpha(Clamp((_shownSeconds - FadeStart) / FadeSeconds, 0.0f, 1.0f));
    if (_shownSeconds < FadeStart)
        return;

    float phase = _shownSeconds * RadiansPerSecond;
    for (const Ref<Rect>& bar : _bars) {
        bar->SetHeight(Lerp(LowestBar, HighestBar, (1 + std::sin(phase)) / 2));
        phase -= RadiansBetweenBars;
    }
}
