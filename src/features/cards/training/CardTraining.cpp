#include "features/cards/training/CardTraining.h"

#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/Popup.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/logic/NewCard.h"
#include "ui/NumberExtensions.h"
#include "ui/items/RewardListPopup.h"

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// Adds the rewards for a new character rank to the player's inventory. Stocks are left out, and so are cards that the
// player already owns, which become spare copies: the server's reply contains both. A spare copy of a card that the
// player does not own is added as the card itself.
void CollectRankRewards(int characterId, int prevRank)
{
    const auto gained = std::make_shared<Inventory>();
    for (const Reward& reward : CharacterRankRewardMaster::GetRankUpRewards(characterId, prevRank)) {
        const int id = reward.Id;
        switch (reward.Category) {
        case RewardCategory::Card:
        case RewardCategory::DuplicateCard:
            if (!Player::FindCard(id))
                gained->Cards.insert_or_assign(id, Shared::Logic::CreateNewCard(id, DateTimeHelper::Now()));
            break;
        case RewardCategory::ClubItem:
            if (!Player::FindClubItem(id))
                gained->ClubItems.insert_or_assign(id, std::make_shared<ClubItem>(ClubItem{.Id = id, .Level = 1}));
            break;
        case RewardCategory::Music:
            gained->Musics.insert(id);
            break;
        case RewardCategory::Movie:
            gained->Movies.insert(id);
            break;
        case RewardCategory::Stamp:
            gained->Stamps.insert(id);
            break;
        case RewardCategory::Honor:
            gained->Honors.insert(id);
            break;
        case RewardCategory::Stock:
        case RewardCategory::Episode:
            break;
        }
    }
    Player::UpdateInventory(gained);
}

} // namespace

Task<bool> CardTraining::ConfirmAsync(std::string upgradeName, std::string loss)
{
    const std::string question = Format(CommonTextType::ConsumeItemsToUpgradeConfirm, upgradeName) + loss;
    return loss.empty() ? Popup().ShowOkCancelPopupAsync(question) : ConfirmLossAsync("確認", question);
}

std::string CardTraining::WarningOfLoss(std::int64_t exp)
{
    return exp > 0 ? fmt::format("\n\n※超過上限的{}經驗值不會保留。", NumberExtensions::ToCommaString(exp)) : "";
}

void CardTraining::TakeGrowth(Card& card, const Card& trained)
{
    card.Level = trained.Level;
    card.SkillLevel = trained.SkillLevel;
    card.LimitBreakCount = trained.LimitBreakCount;
    card.IllustType = trained.IllustType;
}

Task<bool> CardTraining::ApplyAsync(std::shared_ptr<Card> card, Task<UpgradeCardResponse> call, CopyChanges copyChanges)
{
    const auto reply = co_await UnlessRefused(Merged(std::move(call)));
    if (!reply)
        co_return false;

    const int characterId = card->Master()->CharacterPrimaryKey;
    const int prevRank = Player::GetCharacterRank(characterId);
    copyChanges(*card, *reply->Card);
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
