#pragma once

#include "engine/streams/Property.h"
#include "engine/widgets/ScrollView.h"
#include "ui/scrolling/ScrollPositionMemory.h"

// Lets several tabs share one list, and restores the scroll position of each tab. The toggles must be in a ToggleGroup.
// The group first reports that the old tab is off, which stores the scroll position of this tab. Then it reports that
// the new tab is on, which moves the list.
class ScrollToggleExtensions {
public:
    // The function that Bind() returns for a list. It fills the list with the items of a tab, and scrolls to where the
    // player last left this tab. `key` tells which tab it is: the index of the tab or, if Bind() was called with a
    // Property, the value of the Property that stands for the tab.
    template <class List, class Key>
    using Refill = std::function<void(std::remove_cvref_t<decltype(std::declval<List>().DataList())> items, Key key)>;

    static Subscription Bind(const std::vector<Ref<Toggle>>& toggles, Ref<Rect> content, Ref<ScrollView> scrollView,
                             bool isVertical = true);

    // Returns a function that you must call whenever a tab is selected, with the tab's items and index. It fills the
    // list, and restores the scroll position of the tab. Keep the function as long as the list is used, because it
    // stores these positions.
    template <class List> static Refill<List, int> Bind(const std::vector<Ref<Toggle>>& toggles, Ref<List> list)
    {
        const auto memory =
            std::make_shared<ScrollPositionMemory>(toggles, [list] { return list ? list->GetContentPosition() : 0; });
        return [list, memory](auto items, int tab) { list->SetList(std::move(items), memory->GetScrollPosition(tab)); };
    }

    // Like Bind() for toggles, but each value of `key` is a tab. Call Bind() before you subscribe your own handler to
    // `key`. Otherwise your handler would refill and move the list before the scroll position of the old tab is stored.
    template <class List, class Key> static Refill<List, Key> Bind(const Property<Key>& key, Ref<List> list)
    {
        const auto positions = std::make_shared<std::map<Key, float>>();
        key.Pairwise().Subscribe(list.Get(), [list, positions](const ValuePair<Key>& keys) {
            (*positions)[keys.previous] = list->GetContentPosition();
        });
        return [list, positions](auto items, Key shown) { list->SetList(std::move(items), (*positions)[shown]); };
    }
};
