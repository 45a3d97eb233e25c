// What the player's growth has opened since home last asked: slots of decks, episodes, limits of parameters. The first
// time after a login it only takes note.

#include "app/home/HomeShare.h"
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

// Ends as cancelled when the player goes to fill the slots or to read.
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

const HomeShare unlocks(HomeTurn::Unlocks, ShowGrowthUnlocksAsync);

} // namespace
