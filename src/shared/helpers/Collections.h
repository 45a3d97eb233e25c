#pragma once

#include <algorithm>
#include <functional>
#include <optional>
#include <ranges>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "core/Format.h"
#include "core/OrderedSet.h"
#include "core/Random.h"

// What the standard algorithms lack. Shuffling is Random::Shuffle; a map's operator[] makes missing entries.
namespace Orvel::Extensions {

template <class Range> using ElementOf = std::ranges::range_value_t<Range>;

// Each element as Format shows it.
template <class Range> std::string Join(Range&& elements, std::string_view separator)
{
    std::string text;
    std::string_view before;
    for (const auto& element : elements)
        text.append(std::exchange(before, separator)).append(FormatArgument(element).ToString());
    return text;
}

// "prefix[1, 2, 3]", for looking at while debugging.
template <class Range, class ToText = std::identity>
std::string Dump(Range&& elements, std::string_view prefix, ToText toText = {})
{
    std::vector<std::string> texts;
    for (const auto& element : elements)
        texts.push_back(FormatArgument(std::invoke(toText, element)).ToString());
    return Format("{0}[{1}]", prefix, Join(texts, ", "));
}

// Of elements with equal keys the first stays.
template <class Range, class KeyOf> std::vector<ElementOf<Range>> DistinctBy(Range&& elements, KeyOf keyOf)
{
    OrderedSet<std::decay_t<std::invoke_result_t<KeyOf&, const ElementOf<Range>&>>> seen;
    std::vector<ElementOf<Range>> distinct;
    for (const auto& element : elements)
        if (seen.insert(std::invoke(keyOf, element)))
            distinct.push_back(element);
    return distinct;
}

// Walks both in step until the shorter one ends.
template <class First, class Second, class Action> void ZipExecute(First&& first, Second&& second, Action action)
{
    auto other = std::begin(second);
    for (auto one = std::begin(first); one != std::end(first) && other != std::end(second); ++one, ++other)
        action(*one, *other);
}

// Of equal ones the first; null or zero when there is none.
template <class Range, class KeyOf, class Less = std::ranges::less>
ElementOf<Range> MaxBy(Range&& elements, KeyOf keyOf, Less less = {})
{
    const auto best = std::ranges::max_element(elements, less, keyOf);
    return best == std::ranges::end(elements) ? ElementOf<Range>() : *best;
}

template <class Range, class KeyOf, class Less = std::ranges::less>
ElementOf<Range> MinBy(Range&& elements, KeyOf keyOf, Less less = {})
{
    const auto best = std::ranges::min_element(elements, less, keyOf);
    return best == std::ranges::end(elements) ? ElementOf<Range>() : *best;
}

// -1 when none matches.
template <class Range, class Predicate> int FirstIndexOf(Range&& elements, Predicate matches)
{
    int index = 0;
    for (const auto& element : elements) {
        if (std::invoke(matches, element))
            return index;
        ++index;
    }
    return -1;
}

// These three throw std::out_of_range when there is no such item.
template <class List> ElementOf<List> GetAndRemove(List& list, std::size_t index)
{
    ElementOf<List> item = std::move(list.at(index));
    list.erase(list.begin() + index);
    return item;
}

template <class List> ElementOf<List> Dequeue(List& list)
{
    return GetAndRemove(list, 0);
}

template <class List> ElementOf<List> Pop(List& list)
{
    return GetAndRemove(list, list.size() - 1);
}

// Draws no number unless there is a choice.
template <class List> ElementOf<List> RandomOrDefault(const List& list)
{
    const int count = static_cast<int>(std::size(list));
    return At(list, count < 2 ? 0 : Random::Shared().Int(0, count));
}

template <class Map>
std::optional<typename Map::mapped_type> GetNullable(const Map& map, const typename Map::key_type& key)
{
    const auto entry = map.find(key);
    return entry == map.end() ? std::nullopt : std::make_optional<typename Map::mapped_type>(entry->second);
}

// For a map of pointers the default is null.
template <class Map>
typename Map::mapped_type GetOrDefault(const Map& map, const typename Map::key_type& key,
                                       typename Map::mapped_type fallback = {})
{
    const auto entry = map.find(key);
    return entry == map.end() ? fallback : entry->second;
}

// A map that is absent counts as empty.
template <class Map>
typename Map::mapped_type GetOrDefault(const std::optional<Map>& map, const typename Map::key_type& key,
                                       typename Map::mapped_type fallback = {})
{
    return map ? GetOrDefault(*map, key, fallback) : fallback;
}

} // namespace Orvel::Extensions
