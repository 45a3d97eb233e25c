#include "live/notes/BarLine.h"

#include "engine/canvas/Transform.h"
#include "framework/appbase/Option.h"
#include "live/rules/LiveConfig.h"

REGISTER_COMPONENT(BarLine);

void BarLine::UpdateLate()
{
    // Only `_look` is deactivated. If the line itself were inactive, it would not be updated, and could not appear
    // again after a rewind.
    const float rate = (SoflanTime - _clock->SoflanTime) / Option::Current().DisplayTime();
    const bool isInView = Time >= _clock->Time && rate <= 1;
    _look->SetActive(isInView);
    if (!isInView)
        return;

    const Vector3 position = LiveConfig::Instance().Lanes()[LiveConfig::CenterLaneId]->Position->LerpUnclamped(rate);
    GetTransform()->SetLocalPosition(position);
    GetTransform()->SetScale({1, 1 + _growth * position.y, 1});
}
