#pragma once

#include "engine/math/Vector2.h"
#include "engine/math/Vector3.h"
#include "engine/scene/Component.h"

struct Option;
namespace Engine {
class RectMask;
class Sprite;
} // namespace Engine

// Draws the lanes with the opacity, length, width and height that the player has set. Everything that moves on the
// lanes is inside `_main`, where x runs across the lanes, and y from the judgement line into the distance.
class LiveLaneView : public Component {
public:
    // Applies `option` to the lanes, or the player's current settings when `option` is null. It may be called in every
    // frame, because it only updates what has changed.
    void UpdateView(const Option* option = nullptr);

    // Return the world position of a point on the judgement line or on the slider. A lane position is a lane id with a
    // fraction: 1.5 lies between the lanes 1 and 2.
    Vector3 PointOfKey(float lanePosition) const;
    Vector3 PointOfSlider(float lanePosition) const;

private:
    void ApplyViewRate(float rate);
    void ApplyScale(float scale);
    void ApplyPosition(float position);
    void FitSlots(Vector2 size);

    Wired<Sprite> _lane{this, "_lane"};
    Wired<Sprite[]> _lines{this, "_lines"};
    Wired<Rect[]> _slots{this, "_slots"};
    Wired<Rect> _laneCover{this, "_laneCover"};
    Wired<RectMask> _cut{this, "_cut"};
    Wired<Rect> _lift{this, "_lift"};
    Wired<Rect> _main{this, "_main"};
    // The records of the turntables. They are not part of this layout, but are set by the layout that contains it.
    Wired<Rect> _leftDisc{this, "_leftDisc", Optional};
    Wired<Rect> _rightDisc{this, "_rightDisc", Optional};
    Wired<Rect> _tutorialJudgeLineImage{this, "_tutorialJudgeLineImage", Optional};
    Wired<Rect> _judgeLine{this, "_judgeLine"};
    Wired<Rect> _tutorialSliderImage{this, "_tutorialSliderImage", Optional};
    Wired<Rect> _slider{this, "_slider"};

    // The settings that were applied last. No setting can be -1, so the first update applies all of them.
    float _alpha = -1;
    float _lineAlpha = -1;
    float _viewRate = -1;
    float _scale = -1;
    float _position = -1;
    Vector2 _noteSize{-1, -1};
};
