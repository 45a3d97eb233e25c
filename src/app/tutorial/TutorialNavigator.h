#pragma once

#include "engine/math/Vector2.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Shape;
} // namespace Engine

class MultiTicker;

// Points at a button, says what to do, and covers the rest of the screen with a dark layer. The back key has no effect
// during this time. The navigator disappears when the button is pressed, or when the button's scene is closed. If the
// button should open a screen, and this fails, the navigator appears again.
class TutorialNavigator : public Component {
public:
    static constexpr float DefaultMargin = 10;

    static Ref<TutorialNavigator> Show(Ref<Button> button = {}, std::string message = {}, float margin = DefaultMargin,
                                       bool isCircle = false, bool showCover = true);

    void SetButton(Ref<Button> button, float margin = DefaultMargin, bool isCircle = false, bool showCover = true);
    void ShowTicker(std::string message);
    // The rectangle of the button that the navigator points at. Null if there is none.
    Ref<Rect> Target() const { return _target; }

protected:
    void UpdateLate() override;

private:
    Task<> FollowPressAsync();
    void FollowTarget();

    // The hole in the dark layer.
    Wired<Rect> _unmask{this, "_unmask"};
    Wired<Shape> _cover{this, "_cover"};
    Wired<Rect> _arrow{this, "_arrow"};
    Wired<MultiTicker> _ticker{this, "_ticker"};
    Ref<Rect> _target;
    Vector2 _margin;
    Subscription _click;
};
