#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/streams/Subject.h"
#include "engine/widgets/KeyHandler.h"

// Turns what a finger does on its area into one swipe, or a push. Until something has the focus, the keys Left and
// Right swipe too.
class SwipeDetector : public TouchArea, public IPressHandler, public IDragHandler, public IKeyHandler {
public:
    enum class Direction { Left, Right, Up, Down };
    friend const EnumTable& DescribeEnum(Direction);

    // As soon as the finger is far enough; upright where it is so in both directions.
    const Stream<Direction>& OnSwipe() const { return _onSwipe; }
    const Stream<>& OnPush() const { return _onPush; }

    void OnPointerDown(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

private:
    Setting<float> _threshold{this, "_threshold", 1}; // Inches.
    Subject<Direction> _onSwipe;
    Subject<> _onPush;
    bool _isInvoked = false;
};
