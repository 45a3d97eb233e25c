// Tells the player on the home screen what has been unlocked since the last visit there: slots of decks, episodes, and
// higher limits of parameters. On the first visit after a login, the current state is only stored.

#include "app/home/HomeNews.h"
#include "features/cards/decks/DeckEditPresenter.h"
#include "features/cards/unlocks/ParameterLimitUnlockPopup.h"
#include "features/cards/unlocks/SupportMemberUnlockPopup.h"
#include "features/story/notices/EpisodeUnlocks.h"
#include "framework/PerLogin.h"
#include "framework/popup/OpenPopup.h"
#include "shared/Player.h"

namespace {

PerLogin<ParameterLimitUnlockPopup::Limits> knownLimits;
PerLogin<std::optional<int>> knownSupportSlots;

// Shows one after the other what the player's progress has unlocked. If the player leaves the home screen to fill new
// places in a deck or to read an episode, this task ends as cancelled, and the rest is not shown.
Task<> ShowGrowthUnlocksAsync()
{
    const int slots = Player::GetMaxDeckSupportCardNum();
    const int before = std::exchange(*knownSupportSlots, slots).value_or(slots);
    if (before < slots && co_await OpenPopupAsync<SupportMemberUnlockPopup>(before, slots)) {
        DeckEditPresenter::Load();
        co_await CancelHere();
    }
    co_await ShowEpisodeUnlocksAsync();
    co_await ParameterLimitUnlockPopup::ShowChangesAsync(*knownLimits);
}

const HomeNews unlocks(HomeOrder::Unlocks, ShowGrowthUnlocksAsync);

} // namespace
