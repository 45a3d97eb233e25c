#include "assets/testing/LocalResources.h"

#include "assets/downloads/FileDownloader.h"
#include "assets/downloads/RevisionManager.h"
#include "engine/app/Clock.h"
#include "engine/graphics/files/Png.h"
#include "engine/net/Url.h"

LocalResources::LocalResources(const Changes& changes)
{
    RevisionManager::Create();
    Publish(changes);
}

void LocalResources::Publish(const Changes& changes)
{
    const auto revision = changes.empty() ? _resources.Current() : _resources.Publish(changes);
    RevisionManager::Instance()->ResourceUrl = FileUrl(revision.Folder()) + "/";
    const Task<> update = RevisionManager::Instance()->UpdateServerRevisionAsync(revision.Revision);
    while (update.IsRunning())
        Clock::Step(1);
    update.Result();
}

Bytes LocalResources::Png(int width, int height, Color color)
{
    return EncodePng(Bitmap(width, height, color));
}

void BreakOffAllDownloads()
{
    FileDownloader::RetryConfirm = [](const auto&) { return DoneTask(true); };
    RevisionManager::Instance()->AssetBaseUrlGetter = [](auto, auto) { return "http://127.0.0.1:9/"; };
}
