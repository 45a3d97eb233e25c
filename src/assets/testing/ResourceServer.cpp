#include "assets/testing/ResourceServer.h"

#include "assets/downloads/FileDownloader.h"
#include "core/Places.h"

ResourceServer::ResourceServer()
    : _process({.DataFolder = Places::Data(), .Resources = _resources.Folder(), .Developer = true})
{
    FileDownloader::RetryConfirm = RevisionManager::RetryConfirm = [](const auto&) { return DoneTask(true); };
}

void ResourceServer::Publish(const LocalResources::Changes& changes)
{
    _current = _resources.Publish(changes);
}

Task<> ResourceServer::AnnounceAsync()
{
    RevisionManager::Instance()->ResourceUrl = fmt::format("{}/resources/{}/", _process.WebAddress(), _current.Hash);
    return RevisionManager::Instance()->UpdateServerRevisionAsync(_current.Revision);
}
