#pragma once

#include "engine/scene/Node.h"

// Lets the player drag one of a set of items onto another, with a picture that floats under the finger.
class DragAndDropHelper {
public:
    // In screen pixels: an item that is dropped this far from all others has itself for its target.
    static constexpr float DropRadius = 100;

    // `dragObject` shows from a beginning that `onBeginDrag` allows until `onEndDrag` has ended.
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
