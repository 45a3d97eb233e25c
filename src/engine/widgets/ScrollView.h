#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/math/Box.h"
#include "engine/streams/Event.h"
#include "engine/widgets/KeyHandler.h"

namespace Engine {

class ScrollBar;

// Scrolls its content inside a viewport, by drag, wheel, scroll bars and keys. Content that fits into the viewport does
// not scroll.
class ScrollView : public TouchArea, public IDragHandler, public IScrollHandler, public IKeyHandler {
public:
    // The content has moved, for whatever reason, or the size of the content or the viewport has changed. Also raised
    // in the first frame. Raised at most once per frame, with the new Position().
    Event<Vector2> OnMoved;
    Event<> OnDragBegan;

    // The rectangle through which the content is seen: the layout's `viewport`, or else the ScrollView's own rectangle.
    Ref<Rect> Viewport() const;
    Ref<Rect> Content() const { return _content; }

    // The scroll position: 0 at the left or lower end of the content, 1 at the right or upper end. So {0, 1} shows the
    // top left corner. While the player pulls so far that a gap appears at an end of the content, the position is below
    // 0 or above 1.
    Vector2 Position() const;
    void SetPosition(Vector2 position);
    float VerticalPosition() const { return Position().y; }
    void SetVerticalPosition(float position) { SetPositionAlong(1, position); }
    void SetHorizontalPosition(float position) { SetPositionAlong(0, position); }
    // Scrolls just far enough to show the rectangle.
    void Reveal(const Rect& rect);
    // Scrolls one step in that direction, as an arrow key does. `aim` is the widget to which the arrow would move the
    // focus. If `aim` is (almost) in view already, returns false without scrolling. Without `aim`, returns false if
    // the end of the content is in view.
    bool ScrollTowards(Vector2 direction, Ref<Rect> aim = nullptr);

    bool IsHorizontal() const { return _horizontal; }
    bool IsVertical() const { return _vertical; }
    void SetHorizontal(bool horizontal) { _horizontal = horizontal; }
    void SetVertical(bool vertical) { _vertical = vertical; }

    // In units per second.
    Vector2 Velocity() const { return _velocity; }
    void StopMovement() { _velocity = {}; }
    bool IsDragging() const { return _draggingPointer.has_value(); }

    bool IsMovingFast() const override;
    void OnPrepareDrag(const PointerEvent&) override { StopMovement(); }
    bool WantsDrag(Vector2 direction) const override;
    void OnBeginDrag(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnEndDrag(const PointerEvent& event) override;
    bool WantsScroll(Vector2 direction) const override { return WantsDrag(direction); }
    void OnScroll(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnWake() override;
    void OnInactive() override;
    void UpdateLate() override;

private:
    bool IsAxisOn(int axis) const { return axis == 0 ? _horizontal : _vertical; }
    bool CanScroll(int axis) const { return IsAxisOn(axis) && Travel()[axis] > 0; }
    // The axis that a wheel or a page key moves.
    int MainAxis() const { return CanScroll(1) ? 1 : 0; }

    Box BoxInViewport(const Rect& rect) const;
    Box ContentBox() const;
    Vector2 Travel() const;
    float WayBackInside(int axis) const;
    void Shift(int axis, float distance);
    void ShiftWithinEnds(int axis, float distance);
    void SetPositionAlong(int axis, float position);

    void Glide(int axis, float seconds);
    void TellMovement();

    Wired<Rect> _viewport{this, "viewport", Optional};
    Wired<Rect> _content{this, "content"};
    Wired<ScrollBar> _horizontalBar{this, "horizontalBar", Optional};
    Wired<ScrollBar> _verticalBar{this, "verticalBar", Optional};
    Setting<bool> _horizontal{this, "horizontal", false};
    Setting<bool> _vertical{this, "vertical", true};
    Setting<bool> _elastic{this, "elastic", true};
    Setting<bool> _inertia{this, "inertia", true};

    std::optional<int> _draggingPointer;
    Vector2 _overdrag; // how far the finger has moved beyond the point at which the content's end was reached
    Vector2 _draggedThisFrame;
    Vector2 _velocity;
    std::optional<std::pair<Box, Box>> _toldContentAndViewport;
};

} // namespace Engine
