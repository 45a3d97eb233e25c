#pragma once

#include "engine/math/Vector2.h"
#include "engine/math/Vector3.h"
#include "engine/scene/Component.h"

struct Option;
namespace Engine {
class RectMask;
class Sprite;
} // namespace Engine

// The lanes as the player has set them: how opaque, how long, how wide and how far up. Whatever moves on them lies
// below `_main`, where x runs across and y from the judgement line into the distance.
class LiveLaneView : public Component {
public:
    // Touches only what has changed, so it may be called in every frame. Null stands for the present settings.
    void UpdateView(const Option* option = nullptr);

    // Where they are seen, in the world. Lane positions count like lane ids, and may lie between two.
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
    // What is optional is named by the place of use.
    Wired<Rect> _leftDisc{this, "_leftDisc", Optional};
    Wired<Rect> _rightDisc{this, "_rightDisc", Optional};
    Wired<Rect> _tutorialJudgeLineImage{this, "_tutorialJudgeLineImage", Optional};
    Wired<Rect> _judgeLine{this, "_judgeLine"};
    Wired<Rect> _tutorialSliderImage{this, "_tutorialSliderImage", Optional};
    Wired<Rect> _slider{this, "_slider"};

    // What was applied last; no setting can be -1.
    float _alpha = -1;
    float _lineAlpha = -1;
    float _viewRate = -1;
    float _scale = -1;
    float _position = -1;
    Vector2 _noteSize{-1, -1};
};
