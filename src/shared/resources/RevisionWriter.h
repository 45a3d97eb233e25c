#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>

#include "core/Cipher.h"
#include "core/FunctionRef.h"
#include "shared/resources/PublishedRevision.h"

namespace Orvel::AssetManagement {

// Writes the next revision of the resources. A file whose content has not changed is not encrypted again. It keeps its
// revision number, so that clients do not download it again. The server does not see the new revision before Publish().
class RevisionWriter {
public:
    // Begins with an empty revision, which does not contain the files of the current one.
    explicit RevisionWriter(const std::filesystem::path& resources);

    // Adds all files of the current revision.
    void KeepAll();
    // Throws std::invalid_argument for a path that the client would refuse, and for the path of the resource list.
    void Put(const std::string& path, ByteView content);
    // Adds a file that is made from other files. `stamp` is a text that changes whenever one of these sources does. If
    // the current revision has the file with the same stamp, that file is used, and `makeContent` is not called.
    void Put(const std::string& path, const std::string& stamp, FunctionRef<Bytes()> makeContent);
    void Remove(const std::string& path);

    // Makes the new revision the current one, and returns it. When nothing has changed, the current revision stays.
    // Deletes old revisions, but not the previous one, because clients may still be downloading it.
    PublishedRevision Publish();

private:
    struct File {
        std::string Stamp;
        Bytes Digest;
        ResourceItem Item;

        static const RecordTable<File>& Describe();
    };
    using Files = std::map<std::string, File>;

    std::filesystem::path Staging() const { return _next.Resources / "next"; }
    std::filesystem::path RecordOf(const PublishedRevision& revision) const;
    const File* FormerFile(const std::string& path) const;
    bool HasChanges() const;
    void WriteList() const;
    void RemoveOlderRevisions() const;

    Cipher _cipher;
    std::string _keyPrint;
    std::optional<PublishedRevision> _current;
    PublishedRevision _next;
    Files _former;
    Files _files;
};

} // namespace Orvel::AssetManagement
