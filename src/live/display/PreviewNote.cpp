#include "live/display/PreviewNote.h"

#include "engine/app/Clock.h"
#include "engine/canvas/Transform.h"
#include "framework/appbase/Option.h"
#include "live/rules/LiveConfig.h"

void PreviewNote::Update()
{
    const LiveConfig& config = LiveConfig::Instance();
    if (_justTime - Clock::Time() < -config.MissTime())
        _justTime = Clock::Time() + _option->DisplayTime();

    const Lane& lane = *config.Lanes().at(LiveConfig::CenterLaneId);
    const float rate = float(_justTime - Clock::Time()) / _option->DisplayTime();
    GetTransform()->SetLocalPosition(lane.Position->LerpUnclamped(rate));
    _scaleObject->SetScale(lane.Scale->LerpUnclamped(rate) * _option->NoteSize * Vector3{1, _option->LaneScale(), 1});
}
