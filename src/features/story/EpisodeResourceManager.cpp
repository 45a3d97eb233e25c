#include "features/story/EpisodeResourceManager.h"

#include "assets/downloads/RevisionManager.h"
#include "features/story/AdvHelper.h"
#include "features/story/AdvPlayer.h"
#include "master/episodes/EpisodeMaster.h"

namespace {

bool IsVoice(const DownloadFile& file)
{
    return AdvHelper::IsVoiceResource(file.Path);
}

} // namespace

Task<> EpisodeResourceManager::CalculateAsync()
{
    std::set<std::string> paths;
    for (const Shared::Objects::Episode& episode : _episodes)
        paths.merge(co_await AdvPlayer::GetEpisodeRequiredResourcesAsync(episode));
    _downloadFiles = RevisionManager::Instance()->GetNeedsDownloadFiles({paths.begin(), paths.end()});

    std::vector<DownloadFile> silent = *_downloadFiles;
    std::erase_if(silent, IsVoice);
    WithVoiceSize = TotalSize(*_downloadFiles);
    WithoutVoiceSize = TotalSize(silent);
}

void EpisodeResourceManager::RemoveVoiceResources()
{
    if (_downloadFiles)
        std::erase_if(*_downloadFiles, IsVoice);
}

bool EpisodeResourceManager::HasVoice() const
{
    const EpisodeMaster* master = _episodes.front().Master();
    return master && master->HasVoice;
}
