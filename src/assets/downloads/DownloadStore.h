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
// The list never names a file that is missing, even if the program is killed. There is one exception: when the disk is
// too full to write the list, it stays wrong until DeleteDamaged() corrects it at the next start.
class DownloadStore {
public:
    using Versions = OrderedMap<std::string, int>;

    // Reads the list of the files that have been downloaded to `folder`. If the list cannot be read, an error is
    // logged, and all files are downloaded again.
    explicit DownloadStore(std::filesystem::path folder);

    const Versions& Items() const { return _items; }
    bool Holds(const std::string& path, std::int64_t leastVersion) const;
    std::filesystem::path FileOf(const std::string& path) const;

    void Record(const std::string& path, int version);
    // Like Record(), for a file that has just arrived. Items() contains the file at once. Its fingerprint is taken and
    // the list is written on a worker thread.
    Task<> RecordAsync(const std::string& path, int version);
    // Removes missing and damaged files from the list, so that they are downloaded again. If the encryption key has
    // changed, deletes all downloads, because none of them can be read any more.
    void DeleteDamaged();
    void Delete(FunctionRef<bool(const std::string& path, int version)> predicate);
    // Deletes everything in the folder, even files that the list does not name. Only the player's recordings and the
    // folder "Engine", which holds the downloads from other servers, are kept.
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
