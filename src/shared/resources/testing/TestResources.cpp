#include "shared/resources/testing/TestResources.h"

#include "shared/resources/RevisionWriter.h"

using Orvel::AssetManagement::PublishedRevision;

TestResources::TestResources(Start start)
{
    if (start == Start::Empty)
        return;
    // Links are enough in place of a copy, because publishing replaces or deletes the links, but never writes into the
    // files behind them.
    for (const auto& entry : std::filesystem::directory_iterator(PublishedRevision::TestFolder()))
        create_symlink(entry.path(), Folder() / entry.path().filename());
}

PublishedRevision TestResources::Current() const
{
    return PublishedRevision::Current(Folder()).value();
}

PublishedRevision TestResources::Publish(const std::map<std::string, std::optional<Bytes>>& changes) const
{
    Orvel::AssetManagement::RevisionWriter writer(Folder());
    writer.KeepAll();
    for (const auto& [path, content] : changes) {
        if (content)
            writer.Put(path, *content);
        else
            writer.Remove(path);
    }
    return writer.Publish();
}
