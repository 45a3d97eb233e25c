#include "shared/resources/RevisionWriter.h"

#include "core/Files.h"
#include "core/Hash.h"
#include "core/RecordTable.h"
#include "core/Serializer.h"
#include "shared/Config.h"

namespace Orvel::AssetManagement {
namespace {

namespace fs = std::filesystem;

constexpr std::size_t HashLength = 16;

std::string ShortHash(ByteView data)
{
    return ToHex(Sha256(data)).substr(0, HashLength);
}

// Returns the number for the next revision: the seconds since the start of 2024, or the current revision's number plus
// 1 if this is higher. The time is used so that the numbers keep growing even if the folder with the revisions was
// deleted, and so that revisions from two copies of the working tree have different numbers.
std::uint32_t NextRevision(const std::optional<PublishedRevision>& current)
{
    const int seconds = Truncate((Date::MachineUtcNow() - Date(2024, 1, 1)).TotalSeconds());
    return std::max(current ? current->Revision + 1 : 1, static_cast<std::uint32_t>(std::max(seconds, 0)));
}

void LinkOrCopy(const fs::path& from, const fs::path& to)
{
    fs::create_directories(to.parent_path());
    std::error_code cannotLink;
    fs::create_hard_link(from, to, cannotLink);
    if (cannotLink)
        fs::copy_file(from, to);
}

} // namespace

const RecordTable<RevisionWriter::File>& RevisionWriter::File::Describe()
{
    static const RecordTable<File> table{
        "PackedFile",
        {0, "Stamp", &File::Stamp},
        {1, "Digest", &File::Digest},
        {2, "Item", &File::Item},
    };
    return table;
}

RevisionWriter::RevisionWriter(const fs::path& resources)
    : _cipher(Config::Instance().AssetCipher()),
      _keyPrint(ShortHash(AsBytes(Config::Instance().AssetCryptoKey))),
      _current(PublishedRevision::Current(resources)),
      _next{resources, NextRevision(_current)}
{
    if (const auto record = _current ? ReadFile(RecordOf(*_current), IfMissing::Silent) : std::nullopt)
        _former = Deserialize<Files>(*record);
    else
        _current.reset();
    fs::remove_all(Staging());
}

// Returns the path of the revision's record. For each file of the revision, the record tells from which source it was
// made, and has a hash of its content. The name of the record contains a hash of the encryption key. So after a change
// of the key, no record is found, and everything is encrypted again.
fs::path RevisionWriter::RecordOf(const PublishedRevision& revision) const
{
    return revision.Resources / fmt::format("{}.{}", revision.Hash, _keyPrint);
}

const RevisionWriter::File* RevisionWriter::FormerFile(const std::string& path) const
{
    const auto file = _former.find(path);
    return file != _former.end() && FileExists(_current->Folder() / ToEncryptedPath(path)) ? &file->second : nullptr;
}

void RevisionWriter::KeepAll()
{
    _files.insert(_former.begin(), _former.end());
}

void RevisionWriter::Put(const std::string& path, ByteView content)
{
    if (!IsSafePath(path) || path == ResourceListFileName)
        throw std::invalid_argument(fmt::format("{} is not allowed as the name of a resource", path));

    Remove(path);
    const Bytes digest = Sha256(content);
    if (const File* former = FormerFile(path); former && former->Digest == digest) {
        _files[path] = {"", digest, former->Item};
        return;
    }

    const Bytes download = IsPlainPath(path) ? Bytes(content.begin(), content.end()) : _cipher.Encrypt(content);
    WriteFile(Staging() / ToEncryptedPath(path), download);
    _files[path] = {"", digest, {static_cast<int>(_next.Revision), static_cast<int>(download.size())}};
}

void RevisionWriter::Put(const std::string& path, const std::string& stamp, FunctionRef<Bytes()> makeContent)
{
    if (const File* former = FormerFile(path); former && former->Stamp == stamp) {
        Remove(path);
        _files[path] = *former;
        return;
    }
    Put(path, makeContent());
    _files[path].Stamp = stamp;
}

void RevisionWriter::Remove(const std::string& path)
{
    if (_files.erase(path))
        fs::remove(Staging() / ToEncryptedPath(path));
}

bool RevisionWriter::HasChanges() const
{
    return !_current || !std::ranges::equal(_files, _former, [](const auto& file, const auto& former) {
        return file.first == former.first && file.second.Item == former.second.Item;
    });
}

void RevisionWriter::WriteList() const
{
    ResourceList list;
    for (const auto& [path, file] : _files)
        list[path] = file.Item;

    // The list also has an entry for itself. The size in this entry is a little too small, because it is measured
    // before the entry is added. The size must not be 0: this entry may be all that a client has to download for the
    // revision, and a client skips a download of 0 bytes without marking the revision as complete.
    const int size = Serialize(list).size();
    list[std::string(ResourceListFileName)] = {static_cast<int>(_next.Revision), size};
    WriteFile(Staging() / ToEncryptedPath(ResourceListFileName), _cipher.Encrypt(Serialize(list)));
}

void RevisionWriter::RemoveOlderRevisions() const
{
    for (const fs::path& entry : std::vector<fs::path>(fs::directory_iterator(_next.Resources), {})) {
        const std::string hash = entry.stem();
        const bool isRevision = hash.size() == HashLength && FromHex(hash);
        if (isRevision && hash != _next.Hash && !(_current && hash == _current->Hash))
            fs::remove_all(entry);
    }
}

PublishedRevision RevisionWriter::Publish()
{
    const Bytes record = SerializePlain(_files);
    if (!HasChanges()) {
        if (!DeepEquals(_files, _former))
            WriteFile(RecordOf(*_current), record);
        return *_current;
    }

    for (const auto& [path, file] : _files)
        if (std::cmp_not_equal(file.Item.Revision, _next.Revision))
            LinkOrCopy(_current->Folder() / ToEncryptedPath(path), Staging() / ToEncryptedPath(path));
    WriteList();

    _next.Hash = ShortHash(SerializePlain(std::pair(_next.Revision, record)));
    fs::remove_all(_next.Folder());
    fs::rename(Staging(), _next.Folder());
    WriteFile(RecordOf(_next), record);
    _next.MakeCurrent();
    RemoveOlderRevisions();
    return _next;
}

} // namespace Orvel::AssetManagement
