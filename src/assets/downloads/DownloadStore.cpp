#include "assets/downloads/DownloadStore.h"

#include "assets/downloads/DownloadLedger.h"
#include "core/Files.h"
#include "core/Log.h"
#include "core/Serializer.h"
#include "engine/tasks/Workers.h"
#include "master/MasterLoader.h"
#include "shared/Config.h"
#include "shared/resources/ResourceList.h"

namespace Orvel::AssetManagement {

namespace {

constexpr std::string_view EngineFolderPrefix = "Engine";
constexpr std::string_view RecordingsFolder = "SavedGameData";

DownloadStore::Versions FreshList()
{
    return {{std::string(ResourceListFileName), 0}};
}

bool IsSpared(const std::filesystem::directory_entry& entry)
{
    const std::string name = entry.path().filename();
    return entry.is_directory() && (name.starts_with(EngineFolderPrefix) || name == RecordingsFolder);
}

} // namespace

DownloadStore::DownloadStore(std::filesystem::path folder)
    : _folder(std::move(folder)), _ledger(DownloadLedger::Of(_folder))
{
    RunGuarded([this] { _ledger->Write(); });
    _items = ReadList();
}

bool DownloadStore::Holds(const std::string& path, std::int64_t leastVersion) const
{
    const int* version = _items.Find(path);
    return version && *version >= leastVersion;
}

std::filesystem::path DownloadStore::FileOf(const std::string& path) const
{
    return _folder / ToEncryptedPath(path);
}

void DownloadStore::Record(const std::string& path, int version)
{
    _items[path] = version;
    WriteList();
}

Task<> DownloadStore::RecordAsync(const std::string& path, int version)
{
    _items[path] = version;
    _ledger->SetList(Serialize(_items));
    return OnWorker([ledger = _ledger, path] {
        ledger->TakeFingerprint(path);
        ledger->Write();
    });
}

void DownloadStore::DeleteDamaged()
{
    std::vector<std::string> damaged;
    Delete([&](const std::string& path, int) {
        if (path == ResourceListFileName || _ledger->IsWhole(path))
            return false;
        damaged.push_back(path);
        return true;
    });
    if (!damaged.empty())
        LOG_WARNING("Fetching {} damaged or missing file(s) again, such as {}", damaged.size(), damaged.front());
    if (IsOfOtherKey()) {
        LOG_WARNING("Fetching all files again: those on the device were enciphered with another ASSET_KEY");
        DeleteAll();
    }
}

bool DownloadStore::IsOfOtherKey() const
{
    const Cipher cipher = Config::Instance().AssetCipher();
    try {
        for (const auto& [path, version] : _items)
            if (path.starts_with(MasterLoader::DirectoryName))
                cipher.Decrypt(ReadFile(FileOf(path)).value());
        return false;
    } catch (const CipherError&) {
        return true;
    }
}

void DownloadStore::Delete(FunctionRef<bool(const std::string&, int)> predicate)
{
    Versions kept;
    std::vector<std::string> deleted;
    for (const auto& [path, version] : _items) {
        if (predicate(path, version))
            deleted.push_back(path);
        else
            kept[path] = version;
    }
    if (deleted.empty())
        return;

    _items = std::move(kept);
    WriteList();
    for (const std::string& path : deleted)
        std::filesystem::remove(FileOf(path));
}

void DownloadStore::DeleteAll()
{
    _items = FreshList();
    _ledger->DeleteFiles();
    std::error_code noFolder;
    for (const auto& entry : std::filesystem::directory_iterator(_folder, noFolder)) {
        if (!IsSpared(entry))
            std::filesystem::remove_all(entry.path());
    }
}

std::filesystem::path DownloadStore::ListFile() const
{
    return _folder / ResourceListFileName;
}

DownloadStore::Versions DownloadStore::ReadList() const
{
    try {
        const std::optional<Bytes> file = ReadFile(ListFile(), IfMissing::Silent);
        if (!file)
            return FreshList();
        Versions items;
        for (const auto& [path, version] : Deserialize<Versions>(*file)) {
            if (SafePath(path))
                items[path] = version;
        }
        return items;
    } catch (const std::exception& error) {
        LOG_ERROR("The list of downloaded files cannot be read: {}", error.what());
        return FreshList();
    }
}

void DownloadStore::WriteList() const
{
    _ledger->SetList(Serialize(_items));
    // A full disk must not stop the caller. The ledger keeps what it could not write, and writes it the next time.
    RunGuarded([this] { _ledger->Write(); });
}

} // namespace Orvel::AssetManagement
