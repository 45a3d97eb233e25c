#pragma once

#include "engine/motion/Tween.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"

enum class SlidingDirection { Left, Right, Upper, Down };
const EnumTable& DescribeEnum(SlidingDirection);

// A panel that slides in and out when the player presses a button with an arrow. In the layout, the panel is at its
// closed position. To open, it moves by its own width or height. With the directions Left and Right, it opens to the
// left or right. The other two names mislead: with Upper, the panel opens downwards, and with Down, it opens upwards.
class SlidingWindow : public Component {
public:
    // Whether the window is open. While the window is sliding, this is the state from before the slide.
    bool IsOpen() const { return _isOpen; }
    // Like IsOpen(), but while the window is sliding, this is the state after the slide.
    bool IsOpenAfterSlide() const { return _isOpen != _slide.IsRunning(); }
    // The click event of the button with the arrow. This class does not handle the click, so connect the event to
    // Toggle().
    Event<>& OnPushOpenButton() { return _openButton->OnClick; }
    // Emitted in every frame of a slide.
    const Stream<Ref<Rect>>& OnMoving() const { return _onMoving; }

    // Opens or closes the window. If the window is still sliding, it first jumps to the end of this slide.
    virtual void Toggle();
    // Open() and Close() do nothing if the window already has the wanted state, or is sliding to it.
    virtual void Open();
    virtual void Close();
    // Moves a sliding window to the end of its slide at once. Useful when the player would not see the slide.
    void SkipSlide() { _slide.Complete(); }

protected:
    void OnWake() final;
    virtual void OnCompleteTween() {}

private:
    void FinishSlide();

    Wired<Rect> _windowRect{this, "_windowRect"};
    Wired<CanvasGroup> _panel{this, "_panel"};
    Wired<Button> _openButton{this, "_openButton"};
    Wired<Rect> _openArrow{this, "_openArrow"};
    Wired<Graphic> _openArrowImage{this, "_openArrowImage", Optional};
    Setting<SlidingDirection> _slideDirection{this, "_slideDirection", SlidingDirection::Left};
    Setting<float> _durationSeconds{this, "_durationSeconds", 0.3f};

    bool _isOpen = false;
    Vector2 _startPosition;
    // Covers the window while it slides in. A press on the window then has no effect, neither on the window nor on what
    // is behind it.
    Ref<TouchArea> _cover;
    Tween _slide;
    Subject<Ref<Rect>> _onMoving;
};
