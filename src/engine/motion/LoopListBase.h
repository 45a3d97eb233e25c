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

// The part of LoopCell that does not depend on the type of the items.
class LoopCellBase : public Component {
public:
    // The index of the item that the cell shows; -1 while the cell is not in use.
    int Index() const { return _index; }
    bool IsInTheMiddle() const { return _isInTheMiddle; }

protected:
    // Called whenever the list moves. `place` tells where the cell belongs in the list's viewport: 0 is the left or
    // upper edge, 0.5 the middle, 1 the other edge. Cells just outside the viewport get values below 0 or above 1.
    // Unless overridden, moves the cell to this place.
    virtual void UpdatePosition(float place);

private:
    friend class LoopListBase;

    int _index = -1;
    bool _isInTheMiddle = false;
    // The cell's position in the row of items; empty while the cell is not in use. A looping list repeats its items
    // without end in both directions, so there the slot may be negative, or larger than any index.
    std::optional<int> _slot;
    Vector2 _extent; // the vector from the start of the list's viewport to its end, in canvas units
};

// The part of LoopList that does not depend on the type of the items: its position, its movement and its cells.
// Positions are counted in items, so at 2.5 the middle of the list is halfway between the items 2 and 3.
class LoopListBase : public TouchArea, public IDragHandler, public IScrollHandler, public IKeyHandler {
public:
    // Raised when SelectedIndex() has changed, with the new index. When the list has become empty, the index is -1.
    Event<int> OnSelected;
    Event<float> OnMoved;

    int Count() const { return _count; }
    int SelectedIndex() const { return _selectedIndex; }
    float Position() const;

    bool Loops() const { return _loops; }
    void SetLoops(bool loops);
    bool IsVertical() const { return _isVertical; }
    void SetVertical(bool isVertical) { _isVertical = isVertical; }
    // The length of the viewport, in the same units as the size of the list's node. At 0, the list's own width or
    // height is used.
    void SetViewportLength(float length) { _viewportLength = length; }

    // The distance from one item to the next, in the same units.
    float Pitch() const;

    // Whether the player can move the list, by finger, wheel, keys or scroll bar.
    void SetScrollable(bool isScrollable);
    bool IsMoving() const { return _scrolling.IsRunning() || _draggingPointer || _velocity != 0; }

    // Moves the list until this item is in its middle. A looping list accepts any index and takes the shorter way
    // round. Other lists clamp the index. A list that has never been drawn jumps to the item at once.
    void ScrollTo(int index, float seconds, Ease ease = Ease::OutCubic);
    void JumpTo(int index) { ScrollTo(index, 0); }

    // Updates all cells that are in use. Call it when the cells also show data that is not part of the items, and this
    // data has changed. SetItems() updates the cells by itself.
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
    // The node that is copied for each new cell. It must have a component derived from LoopCellBase. The node itself is
    // hidden, and the copies become its siblings.
    virtual Ref<Node> CellTemplate() const { return _cellTemplate; }

    // Moves the list to this position and lays out its cells. Every scroll and drag goes through this function, but
    // SetCount() and SetLoops() change the position without it.
    virtual void UpdatePosition(float position);

    // Adopt() is called for each new cell, before its OnWake. Fill() makes a cell show the item of its index.
    virtual void Adopt(LoopCellBase& cell) = 0;
    virtual void Fill(LoopCellBase& cell) = 0;
    void SetCount(int count);

private:
    void LayOut(bool refills);
    std::pair<int, int> SlotsAround(float middle) const;
    void ReleaseCellsOutside(int first, int last);
    void ShowSlot(int slot, float middle, bool refills);
    float PositionInTheMiddle() const;
    float ViewLength() const;
    Ref<LoopCellBase> CellFor(int slot);
    int IndexOf(int slot) const;
    Vector2 Extent() const;
    float Spacing() const;
    void ShowScrollBar();
    void FocusMiddle();
    void KeepFocusInTheMiddle();

    void StopMotion();
    void ScrollToSlot(int slot, float seconds, Ease ease);
    int Target() const;
    bool StepBy(int items);
    void Snap();
    void EndFrame();
    void SlowDown(float seconds);
    float SnapPosition() const;

    Wired<Node> _cellTemplate{this, "cell", Optional};
    Wired<ScrollBar> _scrollBar{this, "scrollBar", Optional};
    // The distance from the middle of one item to the middle of the next, as a share of the viewport
    Setting<float> _spacing{this, "spacing", 0.25f};
    Setting<float> _viewportLength{this, "viewportLength", 0};
    Setting<bool> _loops{this, "loop", false};
    Setting<bool> _isVertical{this, "vertical", false};
    Setting<bool> _isScrollable{this, "scrollable", true};
    // Lets a list stop at its ends: the first item at one edge of the view, and the last item at the other, so that no
    // gap appears. The view is the node that contains the cells. If all items fit into the view, they stay in its
    // middle. Lists that loop ignore this setting.
    Setting<bool> _fillsView{this, "fillsView", false};

    std::vector<Ref<LoopCellBase>> _cells;
    int _count = 0;
    int _selectedIndex = -1;
    float _position = 0; // in items; keeps growing or falling while a looping list goes round
    Vector2 _laidOutExtent;
    float _laidOutView = 0;
    bool _hasBeenDrawn = false;
    bool _isFollowingFrames = false;

    Tween _scrolling;
    // The slot to which the list scrolls. During a drag, this is the slot at which the list was before the drag, or to
    // which it was scrolling. A flick moves the list on from there by at least one item.
    int _scrollTarget = 0;
    std::optional<int> _touchingPointer;
    std::optional<int> _draggingPointer;
    float _fingerPosition = 0; // where the list would be if it followed the finger fully even beyond its ends
    float _draggedThisFrame = 0;
    float _velocity = 0; // items per second
    float _wheeled = 0;  // notches of the wheel that have not moved the list yet
    bool _hasTurnedPage = false;
};

} // namespace Engine
