#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/KeyHandler.h"

// Detects swipes and taps on this area. While nothing has the keyboard focus, the keys Left and Right also count as
// swipes.
class SwipeDetector : public TouchArea, public IPressHandler, public IDragHandler, public IKeyHandler {
public:
    enum class Direction { Left, Right, Up, Down };
    friend const EnumTable& DescribeEnum(Direction);

    // Emitted as soon as the finger has moved far enough. If it has moved far enough both horizontally and vertically,
    // the swipe is vertical.
    const Stream<Direction>& OnSwipe() const { return _onSwipe; }
    const Stream<>& OnPush() const { return _onPush; }

    void OnPointerDown(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

private:
    Setting<float> _threshold{this, "_threshold", 1}; // how far the finger must move, in inches
    Subject<Direction> _onSwipe;
    Subject<> _onPush;
    bool _isInvoked = false;
};
