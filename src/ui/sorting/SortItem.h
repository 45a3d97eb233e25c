#pragma once

#include "core/Date.h"
#include "engine/text/CollationKey.h"
#include "shared/helpers/EnumHelper.h"
#include "ui/extensions/EnumerableExtensions.h"

#include <variant>

// What items are ordered by. The empty one comes before all others.
using SortKey = std::variant<std::monostate, std::int64_t, double, Date, CollationKey>;

// One of the ways in which a list can be sorted: by a key, or by a function of its own.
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

    // One for each member, by value. `orderOf` gives a member's KeyGetter or its Sorter.
    template <DescribedEnum TEnum, class OrderOf> static std::vector<SortItem> CreateItems(OrderOf orderOf)
    {
        std::vector<SortItem> items;
        for (const TEnum type : Orvel::Helpers::EnumHelper::GetValues<TEnum>())
            items.push_back(CreateItem(type, orderOf(type)));
        return items;
    }

    std::string Name; // Of the member that it stands for.
    std::string DisplayName;
    Sorter Sort;
};
