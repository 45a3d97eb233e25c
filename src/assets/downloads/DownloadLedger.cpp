#include "assets/downloads/DownloadLedger.h"

#include "core/Files.h"
#include "core/Log.h"
#include "core/Serializer.h"
#include "engine/base/OnExit.h"
#include "shared/resources/ResourceList.h"

#include <fstream>
#include <zlib.h>

namespace Orvel::AssetManagement {
namespace {

// At every start, the game checks the files that it has downloaded. To save time, it reads only this many pieces of a
// large file.
constexpr std::size_t PiecesChecked = 16;
constexpr std::size_t BytesOfPiece = 64 << 10;

// Whether the file is a picture that is only downloaded when it is needed. The content of these pictures is not checked
// at every start, because there are too many of them, and because their loader notices damage itself.
bool IsOnDemandPicture(const std::string& path)
{
    return IsOnDemandPath(path) && (path.ends_with(".png") || path.ends_with(".jpg"));
}

// Reads a small file completely. From a large file, reads only pieces, spread from the first byte to the last.
std::string ReadSample(const std::filesystem::path& file, std::uintmax_t size)
{
    std::string sample(std::min<std::size_t>(size, PiecesChecked * BytesOfPiece), 0);
    std::ifstream in(file, std::ios::binary);
    if (sample.size() == size) {
        in.read(sample.data(), std::ssize(sample));
        return sample;
    }
    for (std::size_t piece = 0; piece < PiecesChecked; ++piece) {
        in.seekg(static_cast<std::streamoff>((size - BytesOfPiece) * piece / (PiecesChecked - 1)));
        in.read(sample.data() + piece * BytesOfPiece, BytesOfPiece);
    }
    return sample;
}

// Returns the size of the file in the upper 32 bits, and a checksum in the lower 32 bits. Empty if there is no such
// file.
std::optional<std::int64_t> FingerprintOf(const std::filesystem::path& folder, const std::string& path)
{
    const std::filesystem::path file = folder / ToEncryptedPath(path);
    std::error_code missing;
    const std::uintmax_t size = file_size(file, missing);
    if (missing)
        return std::nullopt;

    const std::string sample = IsOnDemandPicture(path) ? "" : ReadSample(file, size);
    return static_cast<std::int64_t>(size << 32 | crc32_z(0, AsBytes(sample).data(), sample.size()));
}

} // namespace

std::shared_ptr<DownloadLedger> DownloadLedger::Of(const std::filesystem::path& folder)
{
    static std::map<std::filesystem::path, std::weak_ptr<DownloadLedger>> open;
    std::shared_ptr<DownloadLedger> ledger = open[folder].lock();
    if (!ledger)
        open[folder] = ledger = std::shared_ptr<DownloadLedger>(new DownloadLedger(folder));
    return ledger;
}

DownloadLedger::DownloadLedger(std::filesystem::path folder) : _folder(std::move(folder))
{
    try {
        if (const std::optional<Bytes> file = ReadFile(_folder / FingerprintsFileName, IfMissing::Silent))
            _fingerprints = Deserialize<decltype(_fingerprints)>(*file);
    } catch (const std::exception& error) {
        LOG_WARNING("The checksums of the downloaded files cannot be read: {}", error.what());
    }
}

void DownloadLedger::SetList(Bytes list)
{
    const std::lock_guard lock(_state);
    _unwrittenList = std::move(list);
}

void DownloadLedger::TakeFingerprint(const std::string& path)
{
    const std::optional<std::int64_t> fingerprint = FingerprintOf(_folder, path);
    const std::lock_guard lock(_state);
    if (fingerprint) {
        _fingerprints.insert_or_assign(path, *fingerprint);
        _hasUnwrittenFingerprints = true;
    }
}

void DownloadLedger::Write()
{
    const std::lock_guard writing(_writing);
    std::unique_lock state(_state);
    const std::optional<Bytes> list = std::exchange(_unwrittenList, std::nullopt);
    std::optional<Bytes> fingerprints;
    if (std::exchange(_hasUnwrittenFingerprints, false))
        fingerprints = Serialize(_fingerprints);
    state.unlock();

    // If writing fails, for example because the disk is full, the data is kept for the next call.
    OnExit keep([&] {
        const std::lock_guard lock(_state);
        _hasUnwrittenFingerprints |= fingerprints.has_value();
        if (!_unwrittenList)
            _unwrittenList = list;
    });
    if (fingerprints)
        WriteFile(_folder / FingerprintsFileName, *fingerprints);
    if (list)
        WriteFile(_folder / ResourceListFileName, *list);
    keep.Cancel();
}

void DownloadLedger::DeleteFiles()
{
    const std::scoped_lock lock(_writing, _state);
    _unwrittenList.reset();
    _fingerprints = {};
    _hasUnwrittenFingerprints = false;
    std::filesystem::remove(_folder / ResourceListFileName);
    std::filesystem::remove(_folder / FingerprintsFileName);
}

bool DownloadLedger::IsWhole(const std::string& path) const
{
    const std::optional<std::int64_t> present = FingerprintOf(_folder, path);
    const std::lock_guard lock(_state);
    const std::int64_t* known = _fingerprints.Find(path);
    return known && present == *known;
}

} // namespace Orvel::AssetManagement
