#pragma once

#include "engine/motion/Tween.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"

enum class SlidingDirection { Left, Right, Upper, Down };
const EnumTable& DescribeEnum(SlidingDirection);

// A panel that slides in by its own size from where the layout has put it, behind a button with an arrow.
// Left and Right name the way it goes; Upper and Down the edge it comes from.
class SlidingWindow : public Component {
public:
    // It changes when a slide ends.
    bool IsOpen() const { return _isOpen; }
    // It changes when a slide begins.
    bool IsOpenAfterSlide() const { return _isOpen != _slide.IsRunning(); }
    // For a derived window to connect to Toggle.
    Event<>& OnPushOpenButton() { return _openButton->OnClick; }
    // At every step of a slide.
    const Stream<Ref<Rect>>& OnMoving() const { return _onMoving; }

    // A slide that is under way jumps to its end first.
    virtual void Toggle();
    // These two do nothing to a window that is there already, or on its way there.
    virtual void Open();
    virtual void Close();
    // For a slide that nobody would see.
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
    // While the window slides in, a press on it neither counts nor reaches what lies below.
    Ref<TouchArea> _cover;
    Tween _slide;
    Subject<Ref<Rect>> _onMoving;
};
