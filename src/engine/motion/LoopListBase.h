#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "engine/streams/Event.h"
#include "engine/widgets/KeyHandler.h"

#include <optional>

namespace Engine {

class ScrollBar;

// What the cells of a LoopList are, whatever they show.
class LoopCellBase : public Component {
public:
    // Of its item; -1 while it has none.
    int Index() const { return _index; }
    bool IsInTheMiddle() const { return _isInTheMiddle; }

protected:
    // Whenever the list moves. 0.5 is the middle of the list's viewport, 0 its left or upper edge, 1 the other one.
    // Unless overridden, it puts the cell there.
    virtual void UpdatePosition(float place);

private:
    friend class LoopListBase;

    int _index = -1;
    bool _isInTheMiddle = false;
    std::optional<int> _slot; // Where it stands in the row of items, which in a looping list has no ends.
    Vector2 _extent;          // From place 0 to place 1.
};

// The side of a LoopList that knows no items: where it stands, how it moves, which cells live.
// Positions count in items.
class LoopListBase : public TouchArea, public IDragHandler, public IScrollHandler, public IKeyHandler {
public:
    // When the item nearest to the middle is another than the one last told; -1 for an empty list.
    Event<int> OnSelected;
    Event<float> OnMoved;

    int Count() const { return _count; }
    int SelectedIndex() const { return _selectedIndex; }
    float Position() const;

    bool Loops() const { return _loops; }
    void SetLoops(bool loops);
    bool IsVertical() const { return _isVertical; }
    void SetVertical(bool isVertical) { _isVertical = isVertical; }
    // The way from place 0 to place 1 in units; 0 is the list's own width or height.
    void SetViewportLength(float length) { _viewportLength = length; }

    // From one item to the next, in units.
    float Pitch() const;

    // Whether fingers, wheel and keys move it.
    void SetScrollable(bool isScrollable);
    bool IsMoving() const { return _scrolling.IsRunning() || _draggingPointer || _velocity != 0; }

    // Looping, any index is allowed and the short way round is taken; otherwise it is clamped.
    // On a list that was never drawn, a scroll is a jump.
    void ScrollTo(int index, float seconds, Ease ease = Ease::OutCubic);
    void JumpTo(int index) { ScrollTo(index, 0); }

    // Gives every living cell its item again.
    void Refresh() { LayOut(true); }

    void OnPrepareDrag(const PointerEvent& event) override;
    bool WantsDrag(Vector2 direction) const override;
    void OnBeginDrag(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnEndDrag(const PointerEvent& event) override;
    bool WantsScroll(Vector2 direction) const override { return WantsDrag(direction); }
    void OnScroll(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    // A node with the cell's component. It is hidden, and its copies stand beside it.
    virtual Ref<Node> CellTemplate() const { return _cellTemplate; }

    // Lays the cells out for a position; every movement goes through here.
    virtual void UpdatePosition(float position);

    // A new cell, before it wakes; a cell that has a new index.
    virtual void Adopt(LoopCellBase& cell) = 0;
    virtual void Fill(LoopCellBase& cell) = 0;
    void SetCount(int count);

private:
    void LayOut(bool refills);
    float PositionInTheMiddle() const;
    float ViewLength() const;
    Ref<LoopCellBase> CellFor(int slot);
    int IndexOf(int slot) const;
    Vector2 Extent() const;
    void ShowScrollBar();
    void FocusMiddle();
    void KeepFocusInTheMiddle();

    void StopMotion();
    void ScrollToSlot(int slot, float seconds, Ease ease);
    int Target() const;
    bool StepBy(int items);
    void Snap();
    void EndFrame();
    void RunOut(float seconds);
    float EndOfRun() const;

    Wired<Node> _cellTemplate{this, "cell", Optional};
    Wired<ScrollBar> _scrollBar{this, "scrollBar", Optional};
    Setting<float> _spacing{this, "spacing", 0.25f}; // Between two items, as a share of the viewport.
    Setting<float> _viewportLength{this, "viewportLength", 0};
    Setting<bool> _loops{this, "loop", false};
    Setting<bool> _isVertical{this, "vertical", false};
    Setting<bool> _isScrollable{this, "scrollable", true};
    // Whether a list with ends leaves no room beyond them: what fits into the node around the cells stands still in its
    // middle, and a longer list moves only as far as its first and its last item reach the edge.
    Setting<bool> _fillsView{this, "fillsView", false};

    std::vector<Ref<LoopCellBase>> _cells;
    int _count = 0;
    int _selectedIndex = -1;
    float _position = 0; // Goes on counting when a looping list goes round.
    Vector2 _laidOutExtent;
    float _laidOutView = 0;
    bool _hasBeenDrawn = false;
    bool _isFollowingFrames = false;

    Tween _scrolling;
    int _scrollTarget = 0; // While a finger drags it, from where.
    std::optional<int> _touchingPointer;
    std::optional<int> _draggingPointer;
    float _fingerPosition = 0; // Where the list would stand if its ends did not hold it back.
    float _draggedThisFrame = 0;
    float _velocity = 0; // Items per second.
    float _wheeled = 0;  // Notches that have not moved it yet.
    bool _hasTurnedPage = false;
};

} // namespace Engine
