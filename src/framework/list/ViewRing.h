#pragma once

#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "framework/list/ListItemViewBase.h"
#include "framework/list/ScrollSnapOptions.h"

namespace Engine {
class ScrollView;
}

namespace Orvel::List {

// The base of lists that show many items with few views. Derived classes add the type of the items and their
// arrangement. There are only as many views as the viewport needs, and a few more. While the list scrolls, the views
// are reused in turn: with n views, item d is shown by view d modulo n.
//
//     <CardListView _spacing="14">
//       <ScrollView id="_scrollRect" style="free"> <CardListCell id="_listItem"/> </ScrollView>
//     </CardListView>
//
// All items have the size of the template `_listItem`. If its width is "fill", the items are as wide as the viewport,
// less the padding on both sides. The same applies to the height.
class ViewRing : public Component {
public:
    // `id` is the index of an item. Scrolls to the line that contains this item, and updates all views. Throws
    // std::out_of_range when `id` is negative.
    void UpdateSelection(int id, const ScrollSnapOptions& options = {});
    // The position of the content in the direction of scrolling, 0 at the start of the list. Towards the end of the
    // list, the position increases in a vertical list, and decreases in a horizontal one.
    virtual float GetContentPosition() const = 0;
    // Stores the current position, for a later scroll with ScrollSnapMode::StoredPosition.
    void SetContentPosition() { _storedPosition = GetContentPosition(); }
    Ref<ScrollView> ScrollRect() const { return _scrollRect; }

protected:
    void OnWake() final;

    // Called after each movement of the content, to reuse the views that are no longer visible.
    virtual void OnScroll() = 0;
    // Returns the size of the content. Must be called before the following functions, because it also determines how
    // many items fit into a line.
    virtual Vector2 GetMaxContentSize() = 0;
    // Returns how many views the list needs: enough to fill the viewport, and `_nodeMarginSize` additional lines.
    virtual int GetListCount() const = 0;
    // Returns whether the list had to scroll.
    virtual bool ScrollTo(int index, const ScrollSnapOptions& options) = 0;
    // Returns the position to which the list scrolls. It never lies beyond the ends of the list.
    virtual float ScrollTo(float contentPosition, const ScrollSnapOptions& options) = 0;
    // Returns the index of the first item in the line at this position.
    virtual int CalculateHeadIndex(float contentPosition) const = 0;
    virtual bool IsTopLeft(int index) const = 0;
    virtual Vector2 GetListItemPosition(int id) const = 0;

    virtual int ItemCount() const = 0;
    // Called with the new views before they are activated.
    virtual void AdoptViews(const std::vector<Ref<Node>>& views) = 0;
    virtual void BindView(int slot, int dataId) = 0;

    void MeasureAndListen();
    void ShowItems(float contentPosition);
    void PlaceView(ListItemView& view, int dataId) const;
    // Makes the views show the items from `headIndex` on. Only views that get another item are updated.
    void MoveHeadTo(int headIndex);

    int ViewCount() const { return static_cast<int>(_views.size()); }
    int FirstListItemID() const { return _headIndex; }
    int LastListItemID() const { return std::min(_headIndex + ViewCount(), ItemCount()) - 1; }
    // Returns the last view that shows an item. Null when the list is empty.
    Ref<Rect> LastListElement() const;
    void UpdateFirstListItem() { MoveHeadTo(_headIndex + 1); }
    void UpdateLastListItem() { MoveHeadTo(_headIndex - 1); }

    Setting<Vector2> _spacing{this, "_spacing"};
    Setting<Vector2> _padding{this, "_padding"};
    Setting<int> _nodeMarginSize{this, "_nodeMarginSize", 2};
    Wired<ScrollView> _scrollRect{this, "_scrollRect"};
    Wired<Rect> _listItem{this, "_listItem"};
    Wired<Node> _emptyMessage{this, "_emptyMessage", Optional};
    // Optional. If the layout does not set them, the viewport and the content of the scroll view are used.
    Wired<Rect> _viewPort{this, "_viewPort", Optional};
    Wired<Rect> _contentRectTransform{this, "_contentRectTransform", Optional};

    Vector2 _itemSize;
    Vector2 _itemAndSpacingSize;
    Tween _scrollTweener;
    float _storedPosition = 0;

private:
    void CreateList(int viewCount);
    void DrawItems();
    void Bind(int dataId);

    std::vector<Ref<Node>> _views;
    int _headIndex = 0;
    bool _isListening = false;
    // True while ShowItems() or UpdateSelection() moves the content. The views get their items only afterwards, so
    // MoveHeadTo() does nothing until then.
    bool _awaitsDrawing = false;
};

} // namespace Orvel::List
