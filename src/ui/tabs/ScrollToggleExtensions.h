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
    // player last left this tab. `key` is the index of the tab or, if the tabs are the values of a Property, the value.
    template <class List, class Key>
    using Refill = std::function<void(std::remove_cvref_t<decltype(std::declval<List>().DataList())> items, Key key)>;

    static Subscription Bind(const std::vector<Ref<Toggle>>& toggles, Ref<Rect> content, Ref<ScrollView> scrollView,
                             bool isVertical = true);

    // Returns the function that fills the list when a tab is selected. This function also holds the scroll positions of
    // the tabs, so keep it as long as the list is used.
    template <class List> static Refill<List, int> Bind(const std::vector<Ref<Toggle>>& toggles, Ref<List> list)
    {
        const auto memory =
            std::make_shared<ScrollPositionMemory>(toggles, [list] { return list ? list->GetContentPosition() : 0; });
        return [list, memory](auto items, int tab) { list->SetList(std::move(items), memory->GetScrollPosition(tab)); };
    }

    // Like Bind() for toggles, but each value of `key` is a tab. Call this function before you subscribe to `key` with
    // the handler that refills the list. Otherwise the list would already have moved when the scroll position of the
    // old tab is stored.
    template <class List, class Key> static Refill<List, Key> Bind(const Property<Key>& key, Ref<List> list)
    {
        const auto positions = std::make_shared<std::map<Key, float>>();
        key.Pairwise().Subscribe(list.Get(), [list, positions](const ValuePair<Key>& keys) {
            (*positions)[keys.previous] = list->GetContentPosition();
        });
        return [list, positions](auto items, Key shown) { list->SetList(std::move(items), (*positions)[shown]); };
    }
};
