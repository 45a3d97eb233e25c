#include "features/story/chapters/ChapterList.h"

#include "shared/Player.h"

using namespace IChapterSelectableEpisodeMasterExtensions;
using Shared::Objects::Episode;
using Shared::Objects::EpisodeStatus;

namespace {

EpisodeStatus StatusOf(const IChapterSelectableEpisodeMaster& master, int eventPoints)
{
    for (const Episode& known : Player::Data->Episodes) {
        if (known.Category == master.Category && known.Id == master.Id)
            return known.Status;
    }
    return IsAvailable(master, eventPoints) ? EpisodeStatus::Unlocked : EpisodeStatus::Locked;
}

} // namespace

ChapterList::ChapterList(std::vector<IChapterSelectableEpisodeMaster> masters, int eventPoints)
{
    std::ranges::stable_sort(masters, {}, &IChapterSelectableEpisodeMaster::ChapterNumber);
    for (const IChapterSelectableEpisodeMaster& master : masters)
        _episodes.push_back({StatusOf(master, eventPoints), master, EpisodeMaster::Get({master.Category, master.Id})});
}

std::vector<ChapterSelectableEpisode> ChapterList::Shown() const
{
    std::vector<ChapterSelectableEpisode> shown;
    std::optional<ChapterSelectableEpisode> next;
    for (auto episode = _episodes.begin(); episode != _episodes.end(); ++episode) {
        const bool isReached =
            episode == _episodes.begin() || std::prev(episode)->Status == EpisodeStatus::ReadCompleted;
        if (isReached && !episode->IsLocked())
            shown.push_back(*episode);
        else if (!next)
            next = {EpisodeStatus::Locked, episode->Master, episode->Row};
    }
    if (next)
        shown.push_back(*next);
    std::ranges::reverse(shown);
    return shown;
}

std::vector<Episode> ChapterList::PlayableFrom(const ChapterSelectableEpisode& chapter) const
{
    std::vector<Episode> playable;
    for (const ChapterSelectableEpisode& episode : _episodes) {
        if (episode.Master.ChapterNumber >= chapter.Master.ChapterNumber && !episode.IsLocked())
            playable.push_back(episode.ToEpisode());
    }
    return playable;
}
