#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>

#include "core/Cipher.h"
#include "core/FunctionRef.h"
#include "shared/resources/PublishedRevision.h"

namespace Orvel::AssetManagement {

// Makes the next revision of a folder of resources. A file whose content stays the same keeps its version, and is
// neither enciphered nor copied again. Until Publish() the server sees nothing of it.
class RevisionWriter {
public:
    // The new revision begins empty.
    explicit RevisionWriter(const std::filesystem::path& resources);

    // Takes over every file of the current revision.
    void KeepAll();
    // Throws std::invalid_argument for a path that the client would refuse.
    void Put(const std::string& path, ByteView content);
    // The stamp tells the state of the file's sources. While it is what it was last time, the content is not asked for.
    void Put(const std::string& path, const std::string& stamp, FunctionRef<Bytes()> makeContent);
    void Remove(const std::string& path);

    // Gives the new revision, or the current one when nothing has changed. Of the older ones only the last stays, for
    // clients that are still downloading from it.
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
