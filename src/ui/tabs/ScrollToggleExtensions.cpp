#include "ui/tabs/ScrollToggleExtensions.h"

#include "engine/canvas/Rect.h"
#include "ui/scrolling/ScrollPositionMemory.h"
#include "ui/tabs/ToggleExtensions.h"

Subscription ScrollToggleExtensions::Bind(const std::vector<Ref<Toggle>>& toggles, Ref<Rect> content,
                                          Ref<ScrollView> scrollView, bool isVertical)
{
    const auto memory = std::make_shared<ScrollPositionMemory>(
        toggles, [content, isVertical] { return content ? content->Position()[isVertical ? 1 : 0] : 0; });

    return ToggleExtensions::OnSelectChanged(toggles, false).Subscribe(scrollView.Get(), [=](int index) {
        const float position = memory->GetScrollPosition(index);
        isVertical ? content->SetY(position) : content->SetX(position);
        // Stops a scroll that was started in the old tab and is still moving.
        scrollView->StopMovement();
    });
}
