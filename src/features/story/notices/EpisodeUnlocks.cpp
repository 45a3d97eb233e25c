#include "features/story/notices/EpisodeUnlocks.h"

#include "features/story/notices/EpisodeUnlockListPopup.h"
#include "features/story/notices/EpisodeUnlockPopup.h"
#include "framework/PerLogin.h"
#include "framework/popup/OpenPopup.h"
#include "master/episodes/EpisodeMaster.h"

namespace {

using Episodes = std::vector<const EpisodeMaster*>;

PerLogin<std::optional<Episodes>> knownEpisodes;

} // namespace

Task<> ShowEpisodeUnlocksAsync()
{
    const Episodes available = EpisodeMaster::Where([](const EpisodeMaster* episode) {
        return episode->Category == EpisodeCategory::Unit && episode->IsAvailable();
    });
    const Episodes known = std::exchange(*knownEpisodes, available).value_or(available);
    Episodes fresh;
    std::ranges::copy_if(available, std::back_inserter(fresh), [&known](const EpisodeMaster* episode) {
        return std::ranges::count(known, episode->Id, &EpisodeMaster::Id) == 0;
    });
    if (fresh.size() == 1)
        return OpenPopupAsync<EpisodeUnlockPopup>(fresh.front());
    return fresh.empty() ? Task<>() : OpenPopupAsync<EpisodeUnlockListPopup>(fresh);
}
