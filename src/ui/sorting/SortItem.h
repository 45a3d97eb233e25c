#pragma once

#include "core/Date.h"
#include "engine/text/CollationKey.h"
#include "shared/helpers/EnumHelper.h"
#include "ui/extensions/EnumerableExtensions.h"

#include <variant>

// The value by which an item is sorted. An empty key is lower than all others.
using SortKey = std::variant<std::monostate, std::int64_t, double, Date, CollationKey>;

// One way to sort a list. It is defined by a key for each item, or by a function that sorts the whole list.
template <class T> struct SortItem {
    using KeyGetter = std::function<SortKey(const T&)>;
    using Sorter = std::function<void(std::vector<T>& items, SortDirection direction)>;

    template <DescribedEnum TEnum> static SortItem CreateItem(TEnum type, Sorter sorter)
    {
        return {EnumName(type), EnumText(type), std::move(sorter)};
    }

    template <DescribedEnum TEnum> static SortItem CreateItem(TEnum type, KeyGetter keyOf)
    {
        return CreateItem(type, [keyOf = std::move(keyOf)](std::vector<T>& items, SortDirection direction) {
            items = EnumerableExtensions::OrderBy(std::move(items), keyOf, direction);
        });
    }

    // Creates a SortItem for each enumerator, in the order of the values. `orderOf` returns the KeyGetter or the Sorter
    // for an enumerator.
    template <DescribedEnum TEnum, class OrderOf> static std::vector<SortItem> CreateItems(OrderOf orderOf)
    {
        std::vector<SortItem> items;
        for (const TEnum type : Orvel::Helpers::EnumHelper::GetValues<TEnum>())
            items.push_back(CreateItem(type, orderOf(type)));
        return items;
    }

    std::string Name; // the name of the sort type's enumerator, such as "Rarity"
    std::string DisplayName;
    Sorter Sort;
};
