#include "live/result/event/Pulse.h"

#include "shared/helpers/AsyncTaskHelper.h"

#include <numbers>

Task<> PulseAsync(Component& owner, std::vector<Ref<Rect>> marks, float duration)
{
    constexpr float Swell = 0.2f;
    return AsyncTaskHelper::SetIntervalAsync(owner, duration, [marks = std::move(marks)](float progress) {
        for (const Ref<Rect>& mark : marks)
            mark->SetScale(1 + Swell * std::sin(std::numbers::pi_v<float> * progress));
    });
}
