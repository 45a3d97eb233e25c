#include "server/players/Growth.h"

#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "master/characters/ExpMasters.h"
#include "server/calls/Call.h"
#include "server/players/Ledger.h"
#include "server/players/PaidSteps.h"
#include "server/players/Stamina.h"
#include "server/progress/Progress.h"
#include "shared/Player.h"

namespace Server {

using namespace Shared::Objects;

std::shared_ptr<Card> OwnCard(int cardId)
{
    auto card = Player::FindCard(cardId);
    Require(card != nullptr, Shared::Services::ApiStatusCode::BadRequest, "The card is not the player's");
    return card;
}

Deck& OwnDeck(int deckId)
{
    Deck* deck = Player::Data->UserDecks.Find(deckId);
    Require(deck != nullptr, Shared::Services::ApiStatusCode::BadRequest, "There is no such deck");
    return *deck;
}

const Deck& OwnFilledDeck(int deckId)
{
    const Deck& deck = OwnDeck(deckId);
    Require(deck.IsFilledMainCards(), Shared::Services::ApiStatusCode::MainDeckSettingNotCorrect);
    return deck;
}

Level WithMoreExp(Level level, int exp, const LevelToExp& levelToExp)
{
    const int before = level.Exp;
    level.Exp += exp;
    while (const auto needed = levelToExp(level.Value + 1)) {
        if (level.Exp < *needed)
            return level;
        ++level.Value;
    }
    level.Exp = std::max(before, levelToExp(level.Value).value_or(0));
    return level;
}

void AddUserExp(Call& call, int exp)
{
    Level& level = Player::Data->Profile->Level;
    const int before = level.Value;
    level = WithMoreExp(level, exp, UserExpMaster::LevelToExp);
    GiveStamina(UserExpMaster::GetRecoveryVoltage(before, level.Value));
    if (level.Value > before)
        call.Report(Progress::UserLevelReached{level.Value});
}

void AddUnitExp(int unitId, int exp)
{
    Level& level = Player::Data->UnitLevels.try_emplace(unitId, Level{.Value = 1}).first->second;
    level = WithMoreExp(level, exp, UnitExpMaster::LevelToExp);
}

void GrantRankRewards(Call& call, Ledger& ledger, int characterId, int rankBefore)
{
    const int rank = Player::GetCharacterRank(characterId);
    for (const CharacterRankRewardMaster* row : CharacterRankRewardMaster::OfCharacter(characterId)) {
        const bool isPassed = rankBefore < row->CharacterRank && row->CharacterRank <= rank;
        if (isPassed && PaidSteps::Of(call).Ranks[characterId].insert(row->Id))
            ledger.Grant(row->ToReward());
    }
}

void AddAffection(Call& call, Ledger& ledger, Card& card, int affection)
{
    using namespace CardAffectionRewardMasterExtensions;
    const int characterId = card.Master()->CharacterPrimaryKey;
    const auto track = card.Master()->GetAffectionRewardMasters();
    const int rankBefore = Player::GetCharacterRank(characterId);
    const int levelBefore = GetLevelFromAffection(track, card.Affection);

    card.Affection += affection;

    for (const LevelUpReward& step :
         GetLevelUpRewards(track, levelBefore, GetLevelFromAffection(track, card.Affection)))
        if (step.IsLoop || PaidSteps::Of(call).Affection[card.Id].insert(step.Reward->Affection))
            ledger.Grant({step.Reward->Category, step.Reward->RewardId, step.Reward->Amount});
    GrantRankRewards(call, ledger, characterId, rankBefore);
}

} // namespace Server
