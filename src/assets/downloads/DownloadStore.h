#pragma once

#include "core/FunctionRef.h"
#include "core/OrderedMap.h"
#include "engine/tasks/Task.h"

#include <filesystem>
#include <string>

namespace Orvel::AssetManagement {

class DownloadLedger;

// The downloaded files on this device, and the list of their versions.
//
// However the program ends, the list never names a file that is missing. If a full disk has kept the list from being
// written, DeleteDamaged corrects it at the next start.
class DownloadStore {
public:
    using Versions = OrderedMap<std::string, int>;

    // If the list cannot be read, this is logged and a new list is begun, so all files are downloaded again.
    explicit DownloadStore(std::filesystem::path folder);

    const Versions& Items() const { return _items; }
    bool Holds(const std::string& path, std::int64_t leastVersion) const;
    std::filesystem::path FileOf(const std::string& path) const;

    void Record(const std::string& path, int version);
    // For a file that has just arrived. Items() contains it at once; a worker thread writes the list to the disk.
    Task<> RecordAsync(const std::string& path, int version);
    // Removes missing and damaged files from the list, so that they are downloaded again. If the encryption key has
    // changed, deletes all downloads. Otherwise the game could not read any text, not even that of the title's button
    // for deleting the downloads.
    void DeleteDamaged();
    void Delete(FunctionRef<bool(const std::string& path, int version)> predicate);
    // Deletes everything in the folder, even files that the list does not name. Only the player's recordings and the
    // engine's data are kept.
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
