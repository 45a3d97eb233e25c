#pragma once

#include "assets/downloads/DownloadFile.h"
#include "engine/tasks/Task.h"
#include "shared/objects/Episode.h"

#include <memory>
#include <optional>

// What still has to be downloaded for some episodes, with and without their voices.
class EpisodeResourceManager : public std::enable_shared_from_this<EpisodeResourceManager> {
public:
    explicit EpisodeResourceManager(std::vector<Shared::Objects::Episode> episodes) : _episodes(std::move(episodes)) {}

    // Fetches the scripts, and reads in them what else is needed.
    Task<> CalculateAsync();
    void RemoveVoiceResources();

    bool IsDownloadFilesSet() const { return _downloadFiles.has_value(); }
    // Whether the first of them has any.
    bool HasVoice() const;
    const std::vector<Shared::Objects::Episode>& Episodes() const { return _episodes; }
    std::vector<DownloadFile> DownloadFiles() const { return _downloadFiles.value_or(std::vector<DownloadFile>()); }

    // In bytes.
    std::int64_t WithVoiceSize = 0;
    std::int64_t WithoutVoiceSize = 0;

private:
    std::vector<Shared::Objects::Episode> _episodes;
    std::optional<std::vector<DownloadFile>> _downloadFiles;
};
