#pragma once

#include "core/FunctionRef.h"
#include "core/OrderedMap.h"
#include "engine/tasks/Task.h"

#include <filesystem>
#include <string>

namespace Orvel::AssetManagement {

class DownloadLedger;

// The downloaded files on this device, and the local list that tells the version of each.
// However the program ends, the list names no file that is not there. Where a full disk has kept it from being written,
// DeleteDamaged makes up for that at the next start.
class DownloadStore {
public:
    using Versions = OrderedMap<std::string, int>;

    // A list that cannot be read is logged and begun anew: its files are then fetched again.
    explicit DownloadStore(std::filesystem::path folder);

    const Versions& Items() const { return _items; }
    bool Holds(const std::string& path, std::int64_t leastVersion) const;
    std::filesystem::path FileOf(const std::string& path) const;

    void Record(const std::string& path, int version);
    // For a file that has just arrived. It counts at once; the disk is left to a worker.
    Task<> RecordAsync(const std::string& path, int version);
    // Strikes from the list what has gone or is not as it came, so that it is fetched again. After a change of the key
    // that is everything: with unreadable texts the title could not even offer to clear it.
    void DeleteDamaged();
    void Delete(FunctionRef<bool(const std::string& path, int version)> predicate);
    // Sweeps the folder, also of what the list does not name. The player's recordings and the engine's data stay.
    void DeleteAll();

private:
    bool IsOfOtherKey() const;
    std::filesystem::path ListFile() const;
    Versions ReadList() const;
    void WriteList() const;

    std::filesystem::path _folder;
    Versions _items;
    std::shared_ptr<DownloadLedger> _ledger;
};

} // namespace Orvel::AssetManagement
