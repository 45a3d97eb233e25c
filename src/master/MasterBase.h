#pragma once

#include <functional>
#include <type_traits>

#include "core/FunctionRef.h"
#include "core/Record.h"
#include "master/ITermMaster.h"
#include "master/MasterTable.h"

namespace Orvel::AssetManagement {

template <class Row> class MasterRegistration;

// Caches the rows to which the foreign keys of one row refer. So a foreign key that has been followed once still leads
// to the old row after the tables have been loaded again.
class FollowedRows {
public:
    const void* Follow(MasterTable& table, int key);

private:
    struct Link {
        const MasterTable* Table;
        int Key;
        const void* Row;
    };

    std::vector<Link> _links;
};

// The base class of all rows of master tables. Each object is one row, and the static functions look up rows. The
// derived class `Row` needs a PrimaryKey(), and a MasterRegistration in its source file. Rows are never destroyed, and
// are in the order of their file. A table without a file is empty. Main thread only.
template <class Key, class Row> class MasterBase {
public:
    using KeyType = Key;
    using Predicate = FunctionRef<bool(const Row*)>;

    // Never null: a missing key throws MasterNotFoundError.
    static const Row* Get(const Key& key) { return Cast(_table->Get(ToMasterKey(key))); }
    static const Row* GetOrDefault(const Key& key, const Row* fallback = nullptr)
    {
        const void* row = _table->Find(ToMasterKey(key));
        return row ? Cast(row) : fallback;
    }

    static std::vector<const Row*> GetList() { return Where(Always()); }
    static std::vector<const Row*> Where(Predicate matches)
    {
        std::vector<const Row*> rows;
        for (const void* row : _table->Rows())
            if (matches(Cast(row)))
                rows.push_back(Cast(row));
        return rows;
    }

    template <class Selector> static auto Select(Selector selector)
    {
        std::vector<std::decay_t<std::invoke_result_t<Selector&, const Row*>>> results;
        for (const void* row : _table->Rows())
            results.push_back(std::invoke(selector, Cast(row)));
        return results;
    }

    static const Row* FirstOrDefault(Predicate matches = Always())
    {
        for (const void* row : _table->Rows())
            if (matches(Cast(row)))
                return Cast(row);
        return nullptr;
    }

    // Never null: throws MasterNotFoundError when no row matches.
    static const Row* First(Predicate matches = Always())
    {
        if (const Row* row = FirstOrDefault(matches))
            return row;
        _table->FailForNoMatch();
    }

    static const Row* LastOrDefault(Predicate matches)
    {
        const auto rows = _table->Rows();
        for (auto row = rows.rbegin(); row != rows.rend(); ++row)
            if (matches(Cast(*row)))
                return Cast(*row);
        return nullptr;
    }

    // Never null: throws MasterNotFoundError when no row matches.
    static const Row* Last(Predicate matches)
    {
        if (const Row* row = LastOrDefault(matches))
            return row;
        _table->FailForNoMatch();
    }

    static bool Any(Predicate matches = Always()) { return FirstOrDefault(matches) != nullptr; }
    static bool All(Predicate matches)
    {
        return !Any([&](const Row* row) { return !matches(row); });
    }

    static void ClearCache() { _table->ClearCache(); }
    static MasterTable& UntypedTable() { return *_table; }

    // Whether `time` lies in the row's term, from StartDate to EndDate, both included. Without `time`, uses the present
    // time. Only for rows that have both dates.
    bool IsValidTerm(std::optional<Date> time = {}) const
    {
        return ITermMasterExtensions::IsValidTerm(static_cast<const Row*>(this), time);
    }

protected:
    // Follow() returns the row or rows that a foreign key refers to. It throws when a row does not exist.
    template <class Target> const Target* Follow(int key) const
    {
        return static_cast<const Target*>(_followed.Follow(Target::UntypedTable(), key));
    }

    template <class Target> std::vector<const Target*> Follow(const std::vector<int>& keys) const
    {
        std::vector<const Target*> rows;
        for (const int key : keys)
            rows.push_back(Follow<Target>(key));
        return rows;
    }

private:
    friend class MasterRegistration<Row>;

    struct Always {
        bool operator()(const Row*) const { return true; }
    };

    static const Row* Cast(const void* row) { return static_cast<const Row*>(row); }

    static MasterKey ToMasterKey(const Key& key)
    {
        if constexpr (std::is_scalar_v<Key>)
            return {static_cast<int>(key)};
        else
            return std::apply([](auto... parts) { return MasterKey{static_cast<int>(parts)...}; }, key);
    }

    static inline MasterTable* _table = nullptr;
    mutable FollowedRows _followed;
};

} // namespace Orvel::AssetManagement

// The tables are declared in the global namespace, and use these short names.
using Orvel::AssetManagement::MasterBase;
using Orvel::AssetManagement::MasterNotFoundError;
