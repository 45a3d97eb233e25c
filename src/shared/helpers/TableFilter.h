#pragma once

#include "core/Record.h"
#include "shared/objects/Level.h"

// Removes from a player's record what the master tables do not have at present, and lowers what is above their highest
// value. Players keep things for months, while updates change the tables. HasChanged() tells whether anything was
// changed.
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

    // For lists in which each place has a meaning. An id without a row is replaced by 0, so that the others keep their
    // places.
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

    // Lowers a level that the tables do not have to the highest one that they have, with the experience that this level
    // needs.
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
