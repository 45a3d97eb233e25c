#include "engine/services/standins/SilentStandIns.h"
#include "engine/testing/EngineTest.h"
#include "features/mileage/NextMileageCheckSaveData.h"
#include "framework/analytics/EventTracker.h"
#include "live/ChartModel.h"
#include "master/cards/CardMaster.h"
#include "master/characters/ExpMasters.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/testing/SampleWorld.h"

using namespace Shared::Objects;
using testing::ElementsAre;

namespace {

class PlayerMergeTest : public EngineTest {
protected:
    PlayerMergeTest()
    {
        SampleWorld::StartPlayer();
        EventTracker::Initialize();
        StepSeconds(1);
        AnalyticsStandIn::Instance().TakeRequests();
    }

    static CardMap CardsUpTo(int lastId)
    {
        CardMap cards;
        for (int id = 1; id <= lastId; ++id)
            cards.insert_or_assign(id, std::make_shared<Card>(Card{.Id = id}));
        return cards;
    }
};

TEST_F(PlayerMergeTest, TheServerTimeAdvancesWithTheGameClock)
{
    DateTimeHelper::SetServerTime(SampleWorld::Now);
    StepSeconds(5);
    EXPECT_NEAR((DateTimeHelper::Now() - SampleWorld::Now).TotalSeconds(), 5, 0.02);
}

TEST_F(PlayerMergeTest, AnInventoryUpdateReplacesAmountsAndAddsNewSongs)
{
    FillTable<CardMaster>({{.Id = 1}});
    Inventory& owned = Player::Data->Inventory;
    owned = {.Stocks = {{7, 5}, {8, 5}}, .Musics = {1, 2}};

    Player::UpdateInventory(nullptr);
    Player::UpdateInventory(std::make_shared<Inventory>(Inventory{
        .Cards = CardsUpTo(2), // the tables have no row for the second card
        .Stocks = {{8, 2}, {9, 1}},
        .Musics = {2, 3},
        .DuplicateCards = {{1, 4}},
        .Clothes = {1},
    }));

    EXPECT_THAT(owned.Stocks.Values(), ElementsAre(5, 2, 1));
    EXPECT_THAT(owned.Musics, ElementsAre(1, 2, 3));
    EXPECT_THAT(owned.Cards.Keys(), ElementsAre(1));
    EXPECT_EQ(owned.Cards.at(1)->DuplicateCardCount(), 4);
    EXPECT_TRUE(owned.Clothes.empty());
}

TEST_F(PlayerMergeTest, OnlySpentDiamondsAreRecordedForTheMileage)
{
    Player::Data->Inventory.Stocks = {{2, 90}, {9901, 50}};
    Player::UpdateStocks({{2, 100}, {9901, 0}});
    EXPECT_FALSE(NextMileageCheckSaveData::Load().HasUseDiamondRecord());
    Player::UpdateStocks({{2, 99}});
    EXPECT_TRUE(NextMileageCheckSaveData::Load().HasUseDiamondRecord());
}

TEST_F(PlayerMergeTest, DamagedMileageDataDoesNotBlockDiamondUpdates)
{
    Preferences::Set(NextMileageCheckSaveData::SaveDataKey(), "damaged");
    Player::Data->Inventory.Stocks = {{1, 100}};
    Player::UpdateStocks({{1, 90}});
    EXPECT_EQ(Player::GetFreeDiamondNum(), 90);
}

TEST_F(PlayerMergeTest, TheProfileShowsTheUpdatedCard)
{
    Player::Data->Profile->ProfileCard = SampleWorld::GiveCard(2);
    const CardMap drawn = CardsUpTo(2);
    Player::UpdateCards(drawn);
    EXPECT_EQ(Player::GetProfileDisplayCard(), drawn.at(2));
}

TEST_F(PlayerMergeTest, MilestonesAreReportedOnceWhenTheyArePassed)
{
    std::vector<CardMaster> cards;
    for (int id = 1; id <= 11; ++id)
        cards.push_back({.Id = id, .RarityPrimaryKey = id == 1 ? 3 : 4});
    FillTable(cards);
    FillTable<UserExpMaster>({
        {.Level = 1, .AdjustEventToken = "a", .FirebaseEventName = "LEVEL_1"},
        {.Level = 2, .FirebaseEventName = "LEVEL_2"},
        {.Level = 3, .AdjustEventToken = "c", .FirebaseEventName = "LEVEL_3"},
    });

    Player::UpdateCards(CardsUpTo(3));
    EXPECT_THAT(AnalyticsStandIn::Instance().Requests(), ElementsAre());
    Player::UpdateCards(CardsUpTo(4));
    Player::UpdateCards(CardsUpTo(5));
    Player::UpdateCards(CardsUpTo(11));
    Player::UpdateUserLevel(Level{3, 500});
    Player::UpdateUserLevel(std::nullopt);
    EXPECT_THAT(AnalyticsStandIn::Instance().Requests(), ElementsAre("LogEvent RARE4_GET_03", "LogEvent RARE4_GET_05",
                                                                     "LogEvent RARE4_GET_10", "LogEvent LEVEL_3"));
    EXPECT_EQ(Player::Data->Profile->Level, (Level{3, 500}));
}

TEST_F(PlayerMergeTest, AnEpisodeUpdateReplacesTheOldEntry)
{
    Player::UpdateEpisodes(
        {{EpisodeCategory::Unit, 1, EpisodeStatus::Unlocked}, {EpisodeCategory::Map, 1, EpisodeStatus::Unlocked}});
    Player::UpdateEpisodes({{EpisodeCategory::Map, 1, EpisodeStatus::ReadCompleted}});
    EXPECT_EQ(Player::Data->Episodes.size(), 2u);
    EXPECT_TRUE(Player::IsEpisodeRead(EpisodeCategory::Map, 1));
    EXPECT_FALSE(Player::IsEpisodeRead(EpisodeCategory::Unit, 1));
}

TEST_F(PlayerMergeTest, ASongMarkedAsFavouriteAgainMovesToTheEndOfTheList)
{
    auto& decks = Player::Data->MusicFavoriteDecks;
    decks[0].MusicIds = {5, 6};
    decks[1].MusicIds = {5};
    Player::UpdateMusicFavoriteDeck(5, {true, false, true, false});
    EXPECT_THAT(decks[0].MusicIds, ElementsAre(6, 5));
    EXPECT_FALSE(Player::IsFavorite(1, 5));
    EXPECT_TRUE(Player::IsFavorite(2, 5));
    EXPECT_FALSE(Player::IsFavorite(4, 5));

    std::string seen;
    Owner listener;
    Player::OnUpdateMusicFavoriteDeckName().Subscribe(&listener,
                                                      [&](const auto& rename) { seen = decks[rename.first].Name; });
    Player::UpdateMusicFavoriteDeckName(2, "Dawn");
    EXPECT_EQ(seen, "Dawn");
}

TEST_F(PlayerMergeTest, EachChartOfASongHasTheRanksThatThePlayerReached)
{
    using enum ChartDifficulty;
    FillTable<ChartMaster>({
        {.Id = 11, .MusicPrimaryKey = 1, .Difficulty = Easy},
        {.Id = 14, .MusicPrimaryKey = 1, .Difficulty = Expert, .Level = 12},
        {.Id = 22, .MusicPrimaryKey = 2, .Difficulty = Normal},
    });
    FillTable<ChartNoteCountMaster>({{.ChartId = 14, .Count = 500}});
    Player::Data->ChartClearInfos.insert_or_assign(
        14, std::make_shared<ClearInfo>(ClearInfo{.Score = 505670, .MaxCombo = 300, .ClearRank = ClearRank::Normal}));

    const auto models = Player::GetAllDifficultyChartModels(1);
    EXPECT_EQ(models.size(), 2u);
    EXPECT_EQ(models.at(Easy)->ScoreRank, std::nullopt);
    EXPECT_EQ(models.at(Expert)->ScoreRank, ScoreRank::S);
    EXPECT_EQ(models.at(Expert)->ComboRank, ComboRank::A);
}

} // namespace
