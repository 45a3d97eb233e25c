#pragma once

#include "engine/math/Vector2.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Shape;
} // namespace Engine

class MultiTicker;

// Darkens the screen but for one button, points at that, and says what to do. It goes when the button is pressed, or
// with the button's scene, and comes back when the screen behind the button does not open. Until it goes the back key
// is refused.
class TutorialNavigator : public Component {
public:
    static constexpr float DefaultMargin = 10;

    static Ref<TutorialNavigator> Show(Ref<Button> button = {}, std::string message = {}, float margin = DefaultMargin,
                                       bool isCircle = false, bool showCover = true);

    void SetButton(Ref<Button> button, float margin = DefaultMargin, bool isCircle = false, bool showCover = true);
    void ShowTicker(std::string message);
    // What it points at, if anything.
    Ref<Rect> Target() const { return _target; }

protected:
    void UpdateLate() override;

private:
    Task<> FollowPressAsync();
    void FollowTarget();

    // The hole in the cover.
    Wired<Rect> _unmask{this, "_unmask"};
    Wired<Shape> _cover{this, "_cover"};
    Wired<Rect> _arrow{this, "_arrow"};
    Wired<MultiTicker> _ticker{this, "_ticker"};
    Ref<Rect> _target;
    Vector2 _margin;
    Subscription _click;
};
