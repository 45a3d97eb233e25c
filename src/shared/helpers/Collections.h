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

// Functions that the standard library lacks, for lists, maps and other collections. To shuffle, use Random::Shuffle. To
// add missing entries to a map, use its operator[].
namespace Orvel::Extensions {

template <class Range> using ElementOf = std::ranges::range_value_t<Range>;

template <class Range> std::string Join(Range&& elements, std::string_view separator)
{
    std::string text;
    std::string_view before;
    for (const auto& element : elements)
        text.append(std::exchange(before, separator)).append(FormatArgument(element).ToString());
    return text;
}

// Returns "prefix[1, 2, 3]", for debugging.
template <class Range, class ToText = std::identity>
std::string Dump(Range&& elements, std::string_view prefix, ToText toText = {})
{
    std::vector<std::string> texts;
    for (const auto& element : elements)
        texts.push_back(FormatArgument(std::invoke(toText, element)).ToString());
    return Format("{0}[{1}]", prefix, Join(texts, ", "));
}

// Returns the elements in their order. Of several elements with the same key, returns only the first.
template <class Range, class KeyOf> std::vector<ElementOf<Range>> DistinctBy(Range&& elements, KeyOf keyOf)
{
    OrderedSet<std::decay_t<std::invoke_result_t<KeyOf&, const ElementOf<Range>&>>> seen;
    std::vector<ElementOf<Range>> distinct;
    for (const auto& element : elements)
        if (seen.insert(std::invoke(keyOf, element)))
            distinct.push_back(element);
    return distinct;
}

// Calls `action` with the first elements of both ranges, then with the second ones, and so on until the shorter range
// ends.
template <class First, class Second, class Action> void ZipExecute(First&& first, Second&& second, Action action)
{
    auto other = std::begin(second);
    for (auto one = std::begin(first); one != std::end(first) && other != std::end(second); ++one, ++other)
        action(*one, *other);
}

// When several elements are equally large or small, MaxBy() and MinBy() return the first of them. For an empty range,
// they return a default-constructed element, such as null.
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

// GetAndRemove(), Dequeue() and Pop() remove an element and return it. They throw std::out_of_range when there is no
// such element.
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

// Returns a random element, or a default-constructed one if the list is empty. Only uses the random generator if the
// list has at least two elements.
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

template <class Map>
typename Map::mapped_type GetOrDefault(const Map& map, const typename Map::key_type& key,
                                       typename Map::mapped_type fallback = {})
{
    const auto entry = map.find(key);
    return entry == map.end() ? fallback : entry->second;
}

template <class Map>
typename Map::mapped_type GetOrDefault(const std::optional<Map>& map, const typename Map::key_type& key,
                                       typename Map::mapped_type fallback = {})
{
    return map ? GetOrDefault(*map, key, fallback) : fallback;
}

} // namespace Orvel::Extensions
