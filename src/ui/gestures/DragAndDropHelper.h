#pragma once

#include "engine/scene/Node.h"

// Lets the player drag an item onto another one of the same set, while a picture follows the finger.
class DragAndDropHelper {
public:
    // In screen pixels. An item that is dropped further than this from every item counts as dropped on itself.
    static constexpr float DropRadius = 100;

    // When a drag begins, `onBeginDrag` tells whether the item may be dragged. If so, `dragObject` is shown under the
    // finger, until the task of `onEndDrag` is done.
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
