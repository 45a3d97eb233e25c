#pragma once

#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "framework/list/ListItemViewBase.h"
#include "framework/list/ScrollSnapOptions.h"

namespace Engine {
class ScrollView;
}

namespace Orvel::List {

// The part of a recycling list that knows neither the type of its items nor its geometry. It owns as many views as
// fit the viewport plus a margin, and uses them as a ring: item d is shown by view d modulo their number.
//
//     <CardListView _spacing="14">
//       <ScrollView id="_scrollRect" style="free"> <CardListCell id="_listItem"/> </ScrollView>
//     </CardListView>
//
// The item's size is that of the template; a side that says "fill" takes the viewport's, less the padding.
class ViewRing : public Component {
public:
    // Scrolls to the line of that item, and shows all items anew. Throws for a negative index.
    void UpdateSelection(int id, const ScrollSnapOptions& options = {});
    // Where the content stands along the scroll axis: from 0 upwards in a vertical list, downwards in a horizontal one.
    virtual float GetContentPosition() const = 0;
    // Remembers it for a later scroll in the mode StoredPosition.
    void SetContentPosition() { _storedPosition = GetContentPosition(); }
    Ref<ScrollView> ScrollRect() const { return _scrollRect; }

protected:
    void OnWake() final;

    // Recycles views after a movement.
    virtual void OnScroll() = 0;
    // Also fixes how many items a line has, on which the others rely.
    virtual Vector2 GetMaxContentSize() = 0;
    // How many views the viewport needs.
    virtual int GetListCount() const = 0;
    // Tells whether it had to scroll.
    virtual bool ScrollTo(int index, const ScrollSnapOptions& options) = 0;
    // Gives the position held within the ends.
    virtual float ScrollTo(float contentPosition, const ScrollSnapOptions& options) = 0;
    // The first item of the line at that position.
    virtual int CalculateHeadIndex(float contentPosition) const = 0;
    virtual bool IsTopLeft(int index) const = 0;
    virtual Vector2 GetListItemPosition(int id) const = 0;

    virtual int ItemCount() const = 0;
    // Takes the views that were just made, before they wake.
    virtual void AdoptViews(const std::vector<Ref<Node>>& views) = 0;
    virtual void BindView(int slot, int dataId) = 0;

    void MeasureAndListen();
    void ShowItems(float contentPosition);
    void PlaceView(ListItemView& view, int dataId) const;
    // Lets the views show the items from that one on, and binds only those that have to change.
    void MoveHeadTo(int headIndex);

    int ViewCount() const { return static_cast<int>(_views.size()); }
    int FirstListItemID() const { return _headIndex; }
    int LastListItemID() const { return std::min(_headIndex + ViewCount(), ItemCount()) - 1; }
    // Null when the list is empty.
    Ref<Rect> LastListElement() const;
    void UpdateFirstListItem() { MoveHeadTo(_headIndex + 1); }
    void UpdateLastListItem() { MoveHeadTo(_headIndex - 1); }

    Setting<Vector2> _spacing{this, "_spacing"};
    Setting<Vector2> _padding{this, "_padding"};
    Setting<int> _nodeMarginSize{this, "_nodeMarginSize", 2};
    Wired<ScrollView> _scrollRect{this, "_scrollRect"};
    Wired<Rect> _listItem{this, "_listItem"};
    Wired<Node> _emptyMessage{this, "_emptyMessage", Optional};
    // Left empty, these two become the scroll view's.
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
    // While true, the views do not show what the head index says.
    bool _awaitsDrawing = false;
};

} // namespace Orvel::List
