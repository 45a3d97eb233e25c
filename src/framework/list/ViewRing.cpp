#include "framework/list/ViewRing.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Clone.h"
#include "engine/widgets/ScrollView.h"

namespace Orvel::List {

void ViewRing::OnWake()
{
    _listItem->SetActive(false);
}

void ViewRing::MeasureAndListen()
{
    if (!_viewPort)
        _viewPort = _scrollRect->Viewport();
    if (!_contentRectTransform)
        _contentRectTransform = _scrollRect->Content();

    _itemSize = _listItem->Size();
    for (int axis = 0; axis < 2; ++axis) {
        if (_listItem->SizingOf(axis) == Sizing::Fill)
            _itemSize[axis] = _viewPort->Size()[axis] - 2 * (*_padding)[axis];
    }
    _itemAndSpacingSize = _itemSize + *_spacing;
    if (_itemAndSpacingSize.x <= 0 || _itemAndSpacingSize.y <= 0)
        throw std::logic_error("The items of the list " + GetNode()->Path() + " need a width and a height");

    if (!std::exchange(_isListening, true))
        _scrollRect->OnMoved.Add(this, [this] { OnScroll(); });
}

void ViewRing::ShowItems(float contentPosition)
{
    if (!_isListening)
        MeasureAndListen();
    _scrollRect->StopMovement();
    _scrollTweener.Stop();
    _contentRectTransform->AnchorAt({0, 1});
    _contentRectTransform->SetSize(GetMaxContentSize());
    if (_emptyMessage)
        _emptyMessage->SetActive(ItemCount() == 0);

    _awaitsDrawing = true;
    CreateList(std::min(ItemCount(), GetListCount()));
    _headIndex = std::max(0, CalculateHeadIndex(ScrollTo(contentPosition, {})));
    DrawItems();
}

void ViewRing::CreateList(int viewCount)
{
    for (const Ref<Node>& view : std::exchange(_views, {}))
        Destroy(view);
    _listItem->SetActive(false);
    for (int slot = 0; slot < viewCount; ++slot) {
        const Ref<Node> view = _views.emplace_back(Clone(_listItem->GetNode(), _contentRectTransform->GetNode()));
        view->GetRect()->AnchorAt({0, 1});
        view->GetRect()->SetSize(_itemSize);
    }
    AdoptViews(_views);
    for (const Ref<Node>& view : _views)
        view->SetActive(true);
}

void ViewRing::UpdateSelection(int id, const ScrollSnapOptions& options)
{
    if (id < 0)
        throw std::out_of_range("A list cannot scroll to an item with a negative index");
    while (!IsTopLeft(id))
        --id;
    _awaitsDrawing = true;
    if (ScrollTo(id, options))
        _headIndex = id;
    DrawItems();
}

void ViewRing::DrawItems()
{
    _awaitsDrawing = false;
    for (int offset = 0; offset < ViewCount(); ++offset)
        Bind(_headIndex + offset);
    // The loop above assumes that the item with the index _headIndex is in the first visible line. This is wrong while
    // the list is still scrolling to this item, and when the list ends before the item reaches the first line.
    // OnScroll() then gives the views the right items.
    OnScroll();
}

void ViewRing::MoveHeadTo(int headIndex)
{
    if (_awaitsDrawing)
        return;
    const int formerHead = std::exchange(_headIndex, headIndex);
    for (int dataId = headIndex; dataId < headIndex + ViewCount(); ++dataId) {
        if (dataId < formerHead || dataId >= formerHead + ViewCount())
            Bind(dataId);
    }
}

void ViewRing::Bind(int dataId)
{
    const int slot = dataId % ViewCount();
    if (dataId < ItemCount())
        BindView(slot, dataId);
    else
        _views[slot]->SetActive(false);
}

void ViewRing::PlaceView(ListItemView& view, int dataId) const
{
    view.GetNode()->SetName(std::to_string(dataId));
    view.GetRect()->SetPosition(GetListItemPosition(dataId));
    view.ID = dataId;
    view.SetActive(true);
}

Ref<Rect> ViewRing::LastListElement() const
{
    return _views.empty() ? nullptr : _views[LastListItemID() % ViewCount()]->GetRect();
}

} // namespace Orvel::List
