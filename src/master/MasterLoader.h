#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "core/Bytes.h"
#include "core/Date.h"

namespace Orvel::AssetManagement {

// Reads the files of the master tables. ClearCacheAll() makes all tables read their files again.
class MasterLoader {
public:
    // Returns the decrypted file for a resource path such as "Master/CardMaster.msgpack", or nothing when there is
    // none.
    using Source = std::function<std::optional<Bytes>(const std::string& path)>;

    static constexpr std::string_view DirectoryName = "Master/";
    // A switch for developers. When it is set, the downloaded tables are read without decryption, from files whose
    // names lack the ending ".enc".
    static inline bool UsePlain = false;

    static std::string PathOf(std::string_view tableName);
    static std::optional<Bytes> LoadBytes(std::string_view tableName);

    // Replaces the source of all tables, and returns the previous source. The default source is the downloaded files.
    // Tables that are already loaded stay as they are.
    static Source SetSource(Source source);

    // The time for which the recurring dates in the tables are calculated, see RecurringDate. It is the same for all
    // tables, and stays the same until ClearCacheAll() is called.
    static Date DateOfTurns();
    // Whether a new week has begun since the time that DateOfTurns() returns. Recurring dates may then be outdated, so
    // the caller should call ClearCacheAll().
    static bool HaveTurnsPassed();

    // Drops every table, so that it is read again at the next lookup. Then calls the handlers in the order in which
    // they were added.
    static void ClearCacheAll();
    // Adds a handler for ClearCacheAll(). The handler must drop everything that was calculated from the old tables.
    // Handlers cannot be removed.
    static void OnClearCacheAll(std::function<void()> handler);
};

} // namespace Orvel::AssetManagement
