#include "live/rules/Lane.h"

#include "framework/appbase/Option.h"
#include "live/rules/NoteTimeManager.h"

REGISTER_COMPONENT(Lane, DataAsset);

float Lane::GetRate(const SoflanTimeContainer& clock, const SoflanTimeContainer& note) const
{
    const Option& option = Option::Current();
    const float ahead = Soflanable ? note.SoflanTime - clock.SoflanTime : note.Time - clock.Time;
    return (ahead + static_cast<float>(option.TapTiming) * 0.001f) / option.DisplayTime();
}

bool Lane::IsTarget(Vector2 position) const
{
    const float offset = (position.x - CenterX) / std::max(0.5f, Option::Current().EvaluationRange);
    return MinX <= offset && offset <= MaxX;
}
