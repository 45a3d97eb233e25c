#pragma once

#include "core/Bytes.h"
#include "core/OrderedMap.h"

#include <filesystem>
#include <mutex>
#include <string>

namespace Orvel::AssetManagement {

// The two files in which a DownloadStore outlives the program: the list of versions, and a fingerprint of each
// download, by which damage is found. Any thread may use it.
class DownloadLedger {
public:
    static constexpr std::string_view FingerprintsFileName = "Fingerprints.msgpack";

    // The folder's one ledger, for which a former store may still have work under way. Main thread only.
    static std::shared_ptr<DownloadLedger> Of(const std::filesystem::path& folder);

    // What the next Write is to write.
    void SetList(Bytes list);
    void TakeFingerprint(const std::string& path);
    // Does nothing when all has been written, so downloads that end together share one writing.
    void Write();
    void DeleteFiles();

    // False when the file has gone or is not as it came, and when that cannot be told, for its fingerprint is lost.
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
