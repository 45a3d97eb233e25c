#pragma once

#include "assets/downloads/DownloadFile.h"
#include "engine/tasks/Task.h"
#include "shared/objects/Episode.h"

#include <memory>
#include <optional>

// Determines which files still have to be downloaded for some episodes, and how large they are with and without the
// voices.
class EpisodeResourceManager : public std::enable_shared_from_this<EpisodeResourceManager> {
public:
    explicit EpisodeResourceManager(std::vector<Shared::Objects::Episode> episodes) : _episodes(std::move(episodes)) {}

    // Downloads the scripts of the episodes, and finds out from them which other files are needed.
    Task<> CalculateAsync();
    void RemoveVoiceResources();

    bool IsDownloadFilesSet() const { return _downloadFiles.has_value(); }
    // Whether the first episode has voices.
    bool HasVoice() const;
    const std::vector<Shared::Objects::Episode>& Episodes() const { return _episodes; }
    std::vector<DownloadFile> DownloadFiles() const { return _downloadFiles.value_or(std::vector<DownloadFile>()); }

    // The sizes of the downloads, in bytes.
    std::int64_t WithVoiceSize = 0;
    std::int64_t WithoutVoiceSize = 0;

private:
    std::vector<Shared::Objects::Episode> _episodes;
    std::optional<std::vector<DownloadFile>> _downloadFiles;
};
