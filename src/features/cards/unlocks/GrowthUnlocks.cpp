#include "features/cards/unlocks/GrowthUnlocks.h"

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

} // namespace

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
