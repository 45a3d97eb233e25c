#include "shared/testing/SampleWorld.h"

#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"

namespace SampleWorld {

void StopClock(Date date)
{
    DateTimeHelper::SetDeviceClock([date] { return date; });
}

void FillCardTables()
{
    std::vector<RarityMaster> rarities;
    std::vector<SkillExpMaster> skillLevels;
    std::vector<CardMaster> cards;
    for (const int id : {3, 4, 7}) {
        rarities.push_back({
            .Id = id,
            .MaxLevels = {40, 50, 60},
            .MaxLevelParameterRates = {0.8f, 0.9f, 1.0f},
            .LimitBreakBonuses = {100, 150},
            .CardStackBonuses = {20, 30, 40, 50},
        });
        for (const int level : {5, 1, 2, 3, 4})
            skillLevels.push_back({.Level = level, .RarityId = id, .TotalExp = (level - 1) * id});
        cards.push_back(Running(CardMaster{
            .Id = id,
            .RarityPrimaryKey = id,
            .CardName = "Low Tide",
            .AttributePrimaryKey = id == 4 ? 2 : 1,
            .CharacterPrimaryKey = id == 7 ? 2 : 1,
            .MaxParameters = {4000, 6000, 5000},
            .CardIllustHeadDistanceY = {-0.4f, 0.1f},
            .PassiveSkillPrimaryKey = id == 4 ? 1 : 0,
        }));
    }
    FillTable(rarities);
    FillTable(skillLevels);
    FillTable(cards);
    FillTable<CharacterMaster>({
        {.Id = 1, .FullName = "Ann Lin", .FirstName = "Ann", .UnitPrimaryKey = 1},
        {.Id = 2, .FullName = "Bo Chen", .FirstName = "Bo", .UnitPrimaryKey = 2},
    });
    FillTable<PassiveSkillMaster>(
        {{.Id = 0}, {.Id = 1, .Type = PassiveSkillType::FeverBonus, .MinValue = 0.1f, .MaxValue = 0.3f}});
    FillTable<ParameterLevelMaster>(
        {{.Level = 1}, {.Level = 2, .NeedsCharacterRank = 90, .EffectValue = 5, .TotalExp = 10}});
}

void StartPlayer()
{
    Player::Data = std::make_shared<Shared::Services::UserResponse>();
    Player::Data->Profile = std::make_shared<Shared::Objects::UserProfile>();
    Player::Data->Profile->Level.Value = 1;
    for (int id = 0; id < Shared::Objects::MusicFavoriteDeck::MaxDeckCount; ++id)
        Player::Data->MusicFavoriteDecks[id].DeckId = id;
}

std::shared_ptr<Shared::Objects::Card> GiveCard(int id)
{
    auto card = std::make_shared<Shared::Objects::Card>();
    card->Id = id;
    card->Level.Value = 1;
    card->SkillLevel.Value = 1;
    Player::Data->Inventory.Cards.insert_or_assign(id, card);
    return card;
}

} // namespace SampleWorld
