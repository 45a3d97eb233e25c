#pragma once

#include "engine/streams/Property.h"
#include "engine/widgets/ScrollView.h"
#include "ui/scrolling/ScrollPositionMemory.h"

// Gives each tab its own position in a list that they share. Toggles must be in a group, so that the old tab tells off
// before the new one tells on.
class ScrollToggleExtensions {
public:
    // Fills a recycling list, and scrolls to where it stood when that tab or key was left.
    template <class List, class Key>
    using Refill = std::function<void(std::remove_cvref_t<decltype(std::declval<List>().DataList())> items, Key key)>;

    static Subscription Bind(const std::vector<Ref<Toggle>>& toggles, Ref<Rect> content, Ref<ScrollView> scrollView,
                             bool isVertical = true);

    // The positions last as long as the result.
    template <class List> static Refill<List, int> Bind(const std::vector<Ref<Toggle>>& toggles, Ref<List> list)
    {
        const auto memory =
            std::make_shared<ScrollPositionMemory>(toggles, [list] { return list ? list->GetContentPosition() : 0; });
        return [list, memory](auto items, int tab) { list->SetList(std::move(items), memory->GetScrollPosition(tab)); };
    }

    // Subscribe the handler that refills after this call, or the old key is given the new list's position.
    template <class List, class Key> static Refill<List, Key> Bind(const Property<Key>& key, Ref<List> list)
    {
        const auto positions = std::make_shared<std::map<Key, float>>();
        key.Pairwise().Subscribe(list.Get(), [list, positions](const ValuePair<Key>& keys) {
            (*positions)[keys.previous] = list->GetContentPosition();
        });
        return [list, positions](auto items, Key shown) { list->SetList(std::move(items), (*positions)[shown]); };
    }
};
