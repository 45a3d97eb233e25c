#pragma once

#include "engine/scene/Node.h"

// Lets the player drag an item onto another item of the same set. A picture follows the finger.
class DragAndDropHelper {
public:
    // An item is dropped on the nearest item within this distance, in screen pixels. If there is no item within this
    // distance, `onEndDrag` gets the dragged item itself as the target.
    static constexpr float DropRadius = 100;

    // `onBeginDrag` is called when a drag begins, and returns whether the item may be dragged. `dragObject` is the
    // picture under the finger. It is shown until the task of `onEndDrag` has ended.
    template <class T>
    static void Configure(const std::vector<Ref<T>>& items, Ref<Node> dragObject,
                          std::type_identity_t<std::function<bool(Ref<T>)>> onBeginDrag,
                          std::type_identity_t<std::function<Task<>(Ref<T> dragged, Ref<T> target)>> onEndDrag)
    {
        std::vector<Ref<Node>> nodes;
        for (const Ref<T>& item : items)
            nodes.push_back(item->GetNode());
        Attach({nodes, dragObject, [=](int index) { return onBeginDrag(items[index]); },
                [=](int dragged, int target) { return onEndDrag(items[dragged], items[target]); }});
    }

private:
    class Handle;
    struct ItemSet {
        std::vector<Ref<Node>> items;
        Ref<Node> dragObject;
        std::function<bool(int)> onBeginDrag;
        std::function<Task<>(int, int)> onEndDrag;
    };

    static void Attach(ItemSet set);
};
