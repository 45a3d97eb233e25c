#pragma once

#include "core/Bytes.h"
#include "core/OrderedMap.h"

#include <filesystem>
#include <mutex>
#include <string>

namespace Orvel::AssetManagement {

// The two files that a DownloadStore keeps on the disk: the list of versions, and a fingerprint of each download, by
// which damaged files are found. Thread-safe.
class DownloadLedger {
public:
    static constexpr std::string_view FingerprintsFileName = "Fingerprints.msgpack";

    // Returns the ledger of `folder`. All DownloadStores of one folder share it, because a DownloadStore that has been
    // replaced by a new one may still be writing on a worker thread. Call this function only on the main thread.
    static std::shared_ptr<DownloadLedger> Of(const std::filesystem::path& folder);

    // Sets the list of the downloaded files and their versions. The next Write() stores it.
    void SetList(Bytes list);
    void TakeFingerprint(const std::string& path);
    // Writes what has changed since the last call. If several downloads end at the same time, the first call writes the
    // changes of all of them, and the later calls have nothing to write.
    void Write();
    void DeleteFiles();

    // Whether the file still has the fingerprint that it had when it arrived. Also false if that fingerprint has been
    // lost.
    bool IsWhole(const std::string& path) const;

private:
    explicit DownloadLedger(std::filesystem::path folder);

    std::filesystem::path _folder;
    std::mutex _writing;
    mutable std::mutex _state;
    std::optional<Bytes> _unwrittenList;
    bool _hasUnwrittenFingerprints = false;
    OrderedMap<std::string, std::int64_t> _fingerprints;
};

} // namespace Orvel::AssetManagement
