#pragma once

#include "core/Record.h"
#include "shared/objects/Level.h"

// Adapts a player's record to the present master tables. Players keep things for months, while updates change the
// tables. So the filter removes entries that the tables no longer have, and lowers values that are above the highest
// one in the tables. HasChanged() tells whether anything was removed or lowered.
class TableFilter {
public:
    bool HasChanged() const { return _hasChanged; }

    // Keeps only the entries of a map, set or list for which `isKnown` returns true. The entries of a map are pairs.
    template <class Entries, class Predicate> void KeepIf(Entries& entries, Predicate isKnown)
    {
        std::vector<typename Entries::value_type> unknown;
        std::ranges::copy_if(entries, std::back_inserter(unknown), std::not_fn(isKnown));
        for (const auto& entry : unknown) {
            if constexpr (requires { typename Entries::mapped_type; })
                entries.erase(entry.first);
            else if constexpr (requires { typename Entries::key_type; })
                entries.erase(entry);
        }
        if constexpr (!requires { typename Entries::key_type; })
            std::erase_if(entries, std::not_fn(isKnown));
        _hasChanged |= !unknown.empty();
    }

    // Keeps only the entries that have a row in the table `Row`. The entries of a map are looked up by key, all others
    // by their value.
    template <class Row, class Entries> void Keep(Entries& entries)
    {
        KeepIf(entries, [](const auto& entry) {
            if constexpr (requires { typename Entries::mapped_type; })
                return Row::GetOrDefault(entry.first) != nullptr;
            else
                return Row::GetOrDefault(entry) != nullptr;
        });
    }

    // For lists in which the position of an id has a meaning. An id without a row is replaced by 0, so that the other
    // ids keep their positions.
    template <class Row> void KeepSlots(std::vector<int>& ids)
    {
        for (int& id : ids)
            if (id != 0 && !Row::GetOrDefault(id))
                Replace(id, 0);
    }

    void Limit(int& value, int highest)
    {
        if (value > highest)
            Replace(value, highest);
    }

    // If the tables do not have this level, lowers it to the highest level that they have. Also sets the experience to
    // the amount that the new level needs.
    void Limit(Shared::Objects::Level& level, const LevelToExp& levelToExp)
    {
        int highest = level.Value;
        while (highest > 1 && !levelToExp(highest))
            --highest;
        if (highest < level.Value)
            Replace(level, {highest, levelToExp(highest).value_or(0)});
    }

    template <class T> void Replace(T& value, std::type_identity_t<T> shown)
    {
        value = std::move(shown);
        _hasChanged = true;
    }

private:
    bool _hasChanged = false;
};
