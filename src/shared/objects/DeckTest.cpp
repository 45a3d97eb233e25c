#include "shared/objects/Deck.h"

#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/RaidBossMaster.h"
#include "master/quests/TowerMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using namespace Shared::Objects;
using Shared::Logic::DeckParameterDetail;

namespace {

class DeckTest : public testing::Test {
protected:
    DeckTest()
    {
        SampleWorld::StopClock();
        SampleWorld::FillCardTables();
        SampleWorld::StartPlayer();
        FillTable<ParameterBonusMaster>({
            {.Id = 1, .TargetId = 1, .Value = 5},
            {.Id = 2, .TargetId = 2, .Value = 10},
            {.Id = 3, .TargetId = 3, .Value = 20},
            {.Id = 4, .TargetId = 0, .Value = 1},
            {.Id = 5},
        });
        _event.EventPrimaryKey = 9;
        _event.CharacterIds = {1};
        _event.AttributeId = 2;
        _event.CharacterMatchParameterBonusPrimaryKey = 1;
        _event.AttributeMatchParameterBonusPrimaryKey = 2;
        _event.AllMatchParameterBonusPrimaryKey = 5;
    }

    static CardParameters PercentsOf(const IParameterBonusMaster& source, int cardId)
    {
        CardParameters percents{9, 9, 9};
        source.GetParameterBonusPercents(CardMaster::Get(cardId), percents);
        return percents;
    }

    EventSpecificBonusMaster _event;
};

TEST_F(DeckTest, EachBonusIsAPercentageOfTheCardsValueWithoutBonuses)
{
    const DeckParameterDetail::CardEntry cards[]{{CardMaster::Get(4), {5000, 4321, 3333}, false},
                                                 {CardMaster::Get(4), {1001, 7, 0}, true}};
    const ClubItemDetailMaster item{.TargetType = ClubItemTargetType::Parameter, .TargetId = 0, .EffectValue = 2.5f};
    EventMedleySetlistMaster setlist;
    setlist.SpecificBonusCharacterIds = {1};
    setlist.CharacterMatchParameterBonusPrimaryKey = 3;

    const DeckParameterDetail power(cards, std::array{&item}, &_event, &setlist);
    EXPECT_EQ(power.Parameters, (CardParameters{5625, 4754, 3999}));
    EXPECT_EQ(power.ParametersIgnoreEventBuff, (CardParameters{5375, 4322, 3333}));
    EXPECT_THAT(power.Details, testing::ElementsAre(12654, 125, 682, 251, 666));
    EXPECT_EQ(power.Total, 14378);
}

TEST_F(DeckTest, ClubBonusesAreRoundedDownInSinglePrecision)
{
    const DeckParameterDetail::CardEntry cards[]{{CardMaster::Get(4), {1303, 0, 0}}};
    const ClubItemDetailMaster item{.TargetType = ClubItemTargetType::All, .EffectValue = 3.3f};
    EXPECT_EQ(
        DeckParameterDetail(cards, std::array{&item}, nullptr, nullptr).Details[DeckParameterDetail::ClubItemIndex],
        42);
}

TEST_F(DeckTest, TheProfilePageShowsThePlayersDeckPower)
{
    FillTable<ClubItemMaster>({{.Id = 1, .DetailId = 8}});
    FillTable<ClubItemDetailMaster>(
        {{.Id = 8, .Level = 2, .TargetType = ClubItemTargetType::Unit, .TargetId = 1, .EffectValue = 10}});
    FillTable<EventSpecificBonusMaster>({_event});
    SampleWorld::GiveCard(3);
    SampleWorld::GiveCard(7);
    auto& user = *Player::Data;
    user.Inventory.ClubItems.insert_or_assign(1, std::make_shared<ClubItem>(ClubItem{.Id = 1, .Level = 2}));
    user.ClubDecks[0].ItemIds[11] = 1;
    // Card 7 is in the fifth slot and therefore a support card, although two slots before it are empty.
    user.UserDecks[0].CardIds = {3, 0, 4, 0, 7};

    const DeckParameterDetail power = Player::GetMainDeckParameterDetail();
    EXPECT_THAT(power.Details, testing::ElementsAre(7500, 750, 0, 1875, 0));
    EXPECT_EQ(user.ParameterLevels.at(2), std::vector<Level>(3, {.Value = 1}));

    UserDetailProfile page = user.ToUserDetailProfile();
    const EventMaster event{.Id = 9};
    EXPECT_EQ(page.MainDeck.GetParameterDetail(page, &event).Total, power.Total + 100);
}

TEST_F(DeckTest, AllMatchingBonusesOfACardAreAddedUp)
{
    _event.AllMatchParameterBonusPrimaryKey = 4;
    EXPECT_EQ(PercentsOf(_event, 4), (CardParameters{6, 11, 1}));
    EXPECT_EQ(PercentsOf(_event, 3), (CardParameters{5, 0, 0}));
    EXPECT_EQ(PercentsOf(_event, 7), (CardParameters{}));

    TowerMaster tower;
    tower.BonusCharacterIds = {1};
    tower.CharacterMatchParameterBonusPrimaryKey = 3;
    tower.BonusAttributeIds = {2};
    tower.AttributeMatchParameterBonusPrimaryKey = 4;
    tower.BonusCardIds = {3, 7, 4};
    tower.CardMatchParameterBonusesPrimaryKey = {1, 2};
    EXPECT_EQ(PercentsOf(tower, 3), (CardParameters{5, 0, 20}));
    EXPECT_EQ(PercentsOf(tower, 4), (CardParameters{1, 11, 21}));

    RaidBossMaster boss;
    boss.SpecificBonusCharacterIds = {2};
    boss.CharacterMatchParameterBonusPrimaryKey = 3;
    boss.BonusCardIds = {7, 7};
    boss.CardMatchParameterBonusesPrimaryKey = {1, 2};
    EXPECT_EQ(PercentsOf(boss, 7), (CardParameters{5, 0, 20}));
}

TEST_F(DeckTest, ADeckIsCompleteWithFourMainCards)
{
    const Deck deck{.CardIds = {1, 2, 0, 4, 5}};
    EXPECT_FALSE(deck.IsFilledMainCards());
    EXPECT_FALSE((Deck{.CardIds = {1, 2}}.IsFilledMainCards()));
    EXPECT_TRUE((Deck{.CardIds = {1, 2, 3, 4, 0}}.IsFilledMainCards()));
    EXPECT_THAT(deck.GetExpandedCardIds(7), testing::ElementsAre(1, 2, 0, 4, 5, 0, 0));
    EXPECT_THROW(deck.GetExpandedCardIds(4), std::invalid_argument);
}

TEST_F(DeckTest, AClubDeckRemovesExpiredItems)
{
    FillTable<ClubItemMaster>(
        {SampleWorld::Ended(ClubItemMaster{.Id = 1}), SampleWorld::Running(ClubItemMaster{.Id = 2})});
    ClubDeck deck{.ItemIds = {{11, 1}, {12, 2}}};
    EXPECT_THAT(deck.ValidItemIds().Keys(), testing::ElementsAre(12));
    EXPECT_EQ(deck.ItemIds.size(), 1u);
}

TEST_F(DeckTest, OnlyItemsWithFiveLevelsHaveASpecialEffect)
{
    FillTable<ClubItemMaster>({{.Id = 1, .DetailId = 8}, {.Id = 2, .DetailId = 9}});
    FillTable<ClubItemDetailMaster>({{.Id = 8, .Level = 5}, {.Id = 8, .Level = 4}, {.Id = 9, .Level = 4}});
    EXPECT_EQ(ClubItem::CreatePerfectClubItem(1, true)->EffectType, ClubItemEffectType::Special);
    EXPECT_EQ(ClubItem::CreatePerfectClubItem(1, false)->EffectType, ClubItemEffectType::Normal);
    EXPECT_EQ(ClubItem::CreatePerfectClubItem(2, true)->EffectType, ClubItemEffectType::Normal);
    EXPECT_TRUE((ClubItem{.Id = 1, .Level = 4}.HasNextLevel()));
    EXPECT_FALSE((ClubItem{.Id = 2, .Level = 4}.HasNextLevel()));
}

} // namespace
