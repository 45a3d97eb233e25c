#include "ui/lists/ExpandableRowList.h"

#include "engine/layout/Clone.h"
#include "engine/widgets/ScrollView.h"
#include "ui/extensions/TransformExtensions.h"

REGISTER_COMPONENT(ExpandableRowList);

void ExpandableRowList::RemoveRows()
{
    _scrolling.Stop();
    _scrollRect->StopMovement();
    _scrollRect->Content()->SetY(0);
    TransformExtensions::DestroyChildren(_scrollRect->Content()->GetNode());
}

Ref<ExpandableRow> ExpandableRowList::AddRow()
{
    const Ref<ExpandableRow> row = Clone<ExpandableRow>(_itemViewBase, _scrollRect->Content()->GetNode());
    row->ToggleDuration = _toggleDuration;
    row->OnSizeSet().Subscribe(this, [this, row](float height) { KeepInView(*row, height); });
    row->SetActive(true);
    return row;
}

// Called when a row opens or closes. `comingHeight` is the height that the row will then have. If the row begins in the
// lower half of the view and would end below the view, scrolls until the row is at the top of the view, or until the
// end of the list.
void ExpandableRowList::KeepInView(const ExpandableRow& row, float comingHeight)
{
    const Ref<Rect> content = _scrollRect->Content();
    const Ref<Rect> place = row.GetRect();
    const float viewport = _scrollRect->Viewport()->Height();
    const float rowTop = content->Bounds().Top() - (place->LocalPosition().y + place->Bounds().Top());
    const float topInViewport = rowTop - content->Position().y;
    if (topInViewport + comingHeight <= viewport || topInViewport <= viewport / 2)
        return;

    const float end = content->Height() + comingHeight - place->Height() - viewport;
    _scrollRect->StopMovement();
    _scrolling.Stop();
    _scrolling = Animate(this, Animated::Y(content), std::min(rowTop, end), _toggleDuration);
}
