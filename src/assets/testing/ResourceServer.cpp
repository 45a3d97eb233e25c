#include "assets/testing/ResourceServer.h"

#include "assets/downloads/FileDownloader.h"
#include "core/Places.h"
#include "shared/resources/RevisionWriter.h"

ResourceServer::ResourceServer()
    : _process({.DataFolder = Places::Data(), .Resources = _folder.Path(), .Developer = true})
{
    FileDownloader::RetryConfirm = RevisionManager::RetryConfirm = [](const auto&) { return DoneTask(true); };
}

void ResourceServer::Publish(const LocalResources::Changes& changes)
{
    Orvel::AssetManagement::RevisionWriter writer(_folder.Path());
    writer.KeepAll();
    for (const auto& [path, content] : changes) {
        if (content)
            writer.Put(path, *content);
        else
            writer.Remove(path);
    }
    _current = writer.Publish();
}

Task<> ResourceServer::AnnounceAsync()
{
    RevisionManager::Instance()->ResourceUrl = fmt::format("{}/resources/{}/", _process.WebAddress(), _current.Hash);
    return RevisionManager::Instance()->UpdateServerRevisionAsync(_current.Revision);
}
