#include "ui/gestures/DragAndDropHelper.h"

#include "engine/base/OnExit.h"
#include "engine/canvas/Rect.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "ui/extensions/TransformExtensions.h"

class DragAndDropHelper::Handle : public TouchArea, public IDragHandler {
public:
    Handle(std::shared_ptr<const ItemSet> set, int index) : _set(std::move(set)), _index(index) {}

    void OnBeginDrag(const PointerEvent& event) override
    {
        // Only one item can be dragged at a time, because there is only one picture to follow the finger.
        _isCarried = !_set->dragObject->IsActive() && _set->onBeginDrag(_index);
        if (_isCarried)
            _set->dragObject->SetActive(true);
        OnDrag(event);
    }

    void OnDrag(const PointerEvent& event) override
    {
        if (_isCarried)
            TransformExtensions::SetScreenPosition(_set->dragObject->GetRect(), event.position);
    }

    void OnEndDrag(const PointerEvent&) override
    {
        if (std::exchange(_isCarried, false))
            DropAsync(_set, _index, Target()).Forget();
    }

private:
    int Target() const
    {
        const auto distanceTo = [place = _set->dragObject->GetRect()->WorldPosition().XY()](const Ref<Node>& item) {
            return Distance(item->GetRect()->WorldPosition().XY(), place);
        };
        const auto nearest = std::ranges::min_element(_set->items, {}, distanceTo);
        return distanceTo(*nearest) < DropRadius ? static_cast<int>(nearest - _set->items.begin()) : _index;
    }

    // Static, because `onEndDrag` may destroy the item together with this Handle.
    static Task<> DropAsync(std::shared_ptr<const ItemSet> set, int dragged, int target)
    {
        const OnExit hide([picture = set->dragObject] { picture->SetActive(false); });
        co_await set->onEndDrag(dragged, target);
    }

    std::shared_ptr<const ItemSet> _set;
    int _index;
    bool _isCarried = false;
};

void DragAndDropHelper::Attach(ItemSet set)
{
    const auto shared = std::make_shared<const ItemSet>(std::move(set));
    for (int index = 0; index < std::ssize(shared->items); ++index)
        shared->items[index]->Add<Handle>(shared, index);
}
