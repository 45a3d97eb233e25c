#pragma once

#include "core/Record.h"
#include "shared/objects/Level.h"

// Players hold things for months, and the tables change meanwhile. This leaves out of a record what they do not have at
// present, brings down what lies above their highest, and tells whether there was anything.
class KnownRows {
public:
    bool HaveLeftOut() const { return _haveLeftOut; }

    // Keeps the entries of a map, a set or a list for which this is true. A map's are pairs.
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
        _haveLeftOut |= !unknown.empty();
    }

    // Keeps those whose key, or who themselves, are the key of a row.
    template <class Row, class Entries> void Keep(Entries& entries)
    {
        KeepIf(entries, [](const auto& entry) {
            if constexpr (requires { typename Entries::mapped_type; })
                return Row::GetOrDefault(entry.first) != nullptr;
            else
                return Row::GetOrDefault(entry) != nullptr;
        });
    }

    // Where each place counts, a 0 takes that of what is unknown.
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

    // The highest level has no more experience than it needs.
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
        _haveLeftOut = true;
    }

private:
    bool _haveLeftOut = false;
};
