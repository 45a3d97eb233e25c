#include "features/cards/training/CardTraining.h"

#include "framework/appbase/Popup.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "ui/NumberExtensions.h"
#include "ui/items/RewardListPopup.h"

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// The reply has room for stocks only.
void CollectRankRewards(int characterId, int prevRank)
{
    Inventory& owned = Player::Data->Inventory;
    for (const Reward& reward : CharacterRankRewardMaster::GetRankUpRewards(characterId, prevRank)) {
        if (reward.Category == RewardCategory::Honor)
            owned.Honors.insert(reward.Id);
        else if (reward.Category == RewardCategory::Stamp)
            owned.Stamps.insert(reward.Id);
    }
}

} // namespace

Task<bool> CardTraining::ConfirmAsync(std::string upgradeName, std::string addition)
{
    return Popup().ShowOkCancelPopupAsync(Format(CommonTextType::ConsumeItemsToUpgradeConfirm, upgradeName) + addition);
}

std::string CardTraining::WarningOfLoss(std::int64_t exp)
{
    return exp > 0 ? fmt::format("\n\n※超過上限的{}經驗值不會保留。", NumberExtensions::ToCommaString(exp)) : "";
}

Task<bool> CardTraining::ApplyAsync(std::shared_ptr<Card> card, Task<UpgradeCardResponse> call)
{
    const auto reply = co_await UnlessRefused(Merged(std::move(call)));
    if (!reply)
        co_return false;

    const int characterId = card->Master()->CharacterPrimaryKey;
    const int prevRank = Player::GetCharacterRank(characterId);
    *card = *reply->Card;
    Player::UpdateDuplicateCards(reply->DuplicateCards);
    CollectRankRewards(characterId, prevRank);
    co_return true;
}

Task<> CardTraining::ShowRankRewardsAsync(const Card& card, int prevCharacterRank)
{
    return RewardListPopup::ShowAsync(
        CommonTextType::CharacterRankUpRewards, "",
        CharacterRankRewardMaster::GetRankUpRewards(card.Master()->CharacterPrimaryKey, prevCharacterRank));
}
