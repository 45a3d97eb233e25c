#pragma once

#include "engine/motion/Tween.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"

enum class SlidingDirection { Left, Right, Upper, Down };
const EnumTable& DescribeEnum(SlidingDirection);

// A panel that slides in and out when a button with an arrow is pressed. To open, it moves by its own size from the
// place where the layout has put it. The directions Left and Right name the way in which it moves, but Upper and Down
// name the edge from which it comes.
class SlidingWindow : public Component {
public:
    // Whether the window is open. This changes only when a slide has ended.
    bool IsOpen() const { return _isOpen; }
    // Whether the window will be open when the present slide has ended.
    bool IsOpenAfterSlide() const { return _isOpen != _slide.IsRunning(); }
    // The click event of the button. A derived window connects it to Toggle().
    Event<>& OnPushOpenButton() { return _openButton->OnClick; }
    // Emitted in every frame of a slide.
    const Stream<Ref<Rect>>& OnMoving() const { return _onMoving; }

    // Opens or closes the window. If a slide is still running, it jumps to its end first.
    virtual void Toggle();
    // These two do nothing when the window is already open or closed as wanted, or is on its way there.
    virtual void Open();
    virtual void Close();
    // Ends a slide at once. Useful when the player would not see it.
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
    // Covers the window while it slides in. So a press on the window does nothing, and does not reach what is behind it
    // either.
    Ref<TouchArea> _cover;
    Tween _slide;
    Subject<Ref<Rect>> _onMoving;
};
