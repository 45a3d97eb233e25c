#include "live/display/LiveLaneView.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/RectMask.h"
#include "engine/graphics/world/Sprite.h"
#include "framework/appbase/Option.h"
#include "live/input/InputManager.h"
#include "live/rules/OffsetPowEase.h"

REGISTER_COMPONENT(LiveLaneView);

namespace {

// The slots on the judgement line grow with the size of the notes, up to this factor. With a higher factor they would
// be wider than their lanes.
constexpr float WidestSlot = 1.1f;

template <class T> bool Renew(T& applied, T wanted)
{
    return std::exchange(applied, wanted) != wanted;
}

} // namespace

void LiveLaneView::UpdateView(const Option* option)
{
    const Option& settings = option ? *option : Option::Current();
    if (Renew(_alpha, settings.LaneAlpha))
        _lane->SetAlpha(_alpha);
    if (Renew(_lineAlpha, settings.LaneLineAlpha)) {
        for (const Ref<Sprite>& line : _lines)
            line->SetAlpha(_lineAlpha);
    }
    if (Renew(_viewRate, settings.LaneViewRate))
        ApplyViewRate(_viewRate);
    if (Renew(_scale, settings.LaneScale()))
        ApplyScale(_scale);
    if (Renew(_position, settings.LanePosition()))
        ApplyPosition(_position);
    if (Renew(_noteSize, Vector2{1, _scale} * std::min(settings.NoteSize / Option::DefaultNoteSize, WidestSlot)))
        FitSlots(_noteSize);
}

Vector3 LiveLaneView::PointOfKey(float lanePosition) const
{
    return _judgeLine->ToWorld({InputManager::ToObjectX(lanePosition), 0, 0});
}

Vector3 LiveLaneView::PointOfSlider(float lanePosition) const
{
    return _slider->ToWorld({InputManager::ToObjectX(lanePosition), 0, 0});
}

// Cuts off the far end of the lanes when the player has shortened them, so that the club behind them can be seen.
void LiveLaneView::ApplyViewRate(float rate)
{
    constexpr float Length = 60;
    constexpr float LineWidth = 0.4f;
    constexpr float Beside = 40;
    constexpr float BelowScreen = 9;

    const float end = OffsetPowEase(2.5f, 0.1f).Convert(rate);
    _laneCover->SetActive(rate < 1);
    _laneCover->SetY(end);
    _cut->SetEnabled(rate < 1);
    _cut->SetInset({-Beside, -end * Length - LineWidth, -Beside, -BelowScreen});
}

// Sets the width of the lanes. The records of the turntables keep their size, and stay at the edges of the lanes.
void LiveLaneView::ApplyScale(float scale)
{
    _main->SetScale({scale, 1, 1});
    for (const auto& [disc, side] : {std::pair<Ref<Rect>, float>(_leftDisc, -1), {_rightDisc, 1}}) {
        disc->SetScale({1.05f / scale, 1, 1});
        disc->SetAngles({0, side * 12 * scale, 0});
        disc->SetX(side * (3.45f / scale + 5.45f));
    }
    for (const Ref<Rect> image : {Ref<Rect>(_tutorialJudgeLineImage), Ref<Rect>(_tutorialSliderImage)}) {
        if (image)
            image->SetScale({scale, image->Scale().y, 1});
    }
}

void LiveLaneView::ApplyPosition(float position)
{
    _lift->SetY(position);
    if (_tutorialJudgeLineImage)
        _tutorialJudgeLineImage->SetWorldPosition(_judgeLine->WorldPosition());
    if (_tutorialSliderImage)
        _tutorialSliderImage->SetWorldPosition(_slider->WorldPosition());
}

// Gives the slots the size of the notes. The moment to hit a note is when it fills its slot.
void LiveLaneView::FitSlots(Vector2 size)
{
    for (const Ref<Rect>& slot : _slots)
        slot->SetScale({size.x, size.y, 1});
}
