#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "core/Bytes.h"
#include "core/Date.h"

namespace Orvel::AssetManagement {

// Where the master tables get their bytes from.
class MasterLoader {
public:
    // Gives the deciphered file for a resource path such as "Master/CardMaster.msgpack"; nothing when there is none.
    using Source = std::function<std::optional<Bytes>(const std::string& path)>;

    static constexpr std::string_view DirectoryName = "Master/";
    // A developer's switch: read the downloads without ".enc", and as they are.
    static inline bool UsePlain = false;

    static std::string PathOf(std::string_view tableName);
    static std::optional<Bytes> LoadBytes(std::string_view tableName);

    // At first the source is what was downloaded into the persistent place. Returns the former one.
    // Tables that are loaded already stay as they are.
    static Source SetSource(Source source);

    // The dates in the tables that come round are those of the turns of this moment, see RecurringDate.
    static Date DateOfTurns();
    // Whether others have begun since. Then it is time to drop the tables.
    static bool HaveTurnsPassed();

    // Drops every table, and then calls the handlers in the order in which they were added.
    static void ClearCacheAll();
    // For caches of what was computed from the tables. A handler stays for the rest of the program.
    static void OnClearCacheAll(std::function<void()> handler);
};

} // namespace Orvel::AssetManagement
