#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/characters/ExpMasters.h"
#include "master/club/ClubItemMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/StockMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/music/ChartMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/testing/FillTable.h"
#include "server/players/GachaBook.h"
#include "server/players/MusicGifts.h"
#include "server/players/PresentBox.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"
#include "shared/api/IClubService.h"
#include "shared/api/IGachaService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IMusicService.h"
#include "shared/api/IPresentService.h"
#include "shared/api/IUserService.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::Key;
using testing::Not;
using testing::Pair;

// A veteran player, and tables that lose rows and get them back.
class WithdrawnRowsTest : public OnePlayerTest {
protected:
    static constexpr int Leader = 114001, Supporter = 213001;
    static constexpr int Battery = 502, Dress = 244001, Floor = 2011;
    static constexpr int Honor = 3, Stamp = 1, Song = 140001, Sound = 502;

    WithdrawnRowsTest()
    {
        _server.RunCommand("veteran 1");
        // The first visit to the home screen on a day grants things. This visit is made here, so that nothing is
        // granted later, while a test compares the player's data.
        _device.Call(IHomeService::GetHomeDataAsync, {});
    }

    std::shared_ptr<UserResponse> Login() { return _device.Call(IUserService::GetFullUserInfoAsync); }

    template <class Row> void Withdraw(std::function<bool(const Row&)> isWithdrawn)
    {
        const std::vector<Row> all = Row::Select([](const Row* row) { return *row; });
        std::vector<Row> rest = all;
        ASSERT_GT(std::erase_if(rest, isWithdrawn), 0u);
        FillTable(rest);
        _withdrawn.push_back([all] { FillTable(all); });
    }

    template <class Row> void Withdraw(std::set<int> ids)
    {
        Withdraw<Row>([ids](const Row& row) { return ids.contains(row.Id); });
    }

    void BringBack()
    {
        for (const auto& fill : std::exchange(_withdrawn, {}))
            fill();
    }

private:
    std::vector<std::function<void()>> _withdrawn;
};

TEST_F(WithdrawnRowsTest, WithdrawnItemsAreHiddenButKeptUntilTheirReturn)
{
    AsUser(1, [](Call& call) {
        UserResponse& user = *Player::Data;
        user.Profile->ProfileCard = Player::FindCard(Leader);
        user.Profile->Honors = {1, Honor};
        user.FavoriteStamps = {2, 0, Stamp, 3};
        user.MusicFavoriteDecks.at(0).MusicIds = {Song, 220001};
        user.CharacterClothes.insert_or_assign(11, Leader);
        user.Inventory.Musics.insert(Song);
        user.Inventory.DuplicateCards[Supporter] = 2;
        user.LiveSEs[LiveSECategory::Tap2] = Sound;
        call.Record<MusicWishes>().MusicIds = {Song};
    });
    const auto before = Login();
    ASSERT_EQ(before->MainDeck().CardIds.at(0), Leader);
    ASSERT_THAT(before->MainDeck().CardIds, Contains(Supporter));
    ASSERT_THAT(before->GetClub().Items, Contains(Key(11)));
    ASSERT_GT(before->Profile->Level.Value, 20);

    Withdraw<CardMaster>({Leader, Supporter});
    Withdraw<StockMaster>({Battery});
    Withdraw<ClubItemMaster>({Floor});
    Withdraw<HonorMaster>({Honor});
    Withdraw<StampMaster>({Stamp});
    Withdraw<MusicMaster>({Song});
    Withdraw<ChartMaster>([](const ChartMaster& chart) { return chart.MusicPrimaryKey == Song; });
    Withdraw<EpisodeMaster>([](const EpisodeMaster& episode) { return episode.Category == EpisodeCategory::Unit; });
    Withdraw<LiveSEMaster>({Sound});
    Withdraw<UserExpMaster>([](const UserExpMaster& level) { return level.Level > 12; });
    Withdraw<UnitExpMaster>([](const UnitExpMaster& level) { return level.Level > 2; });
    Withdraw<CardExpMaster>([](const CardExpMaster& level) { return level.Level > 12; });

    auto seen = Login();
    EXPECT_FALSE(seen->Inventory.Cards.contains(Leader) || seen->Inventory.DuplicateCards.contains(Supporter));
    EXPECT_FALSE(seen->Inventory.Stocks.contains(Battery) || seen->Inventory.ClubItems.contains(Floor));
    EXPECT_EQ(seen->Profile->ProfileCard, nullptr);
    EXPECT_EQ(seen->Profile->Level, (Level{12, UserExpMaster::Get(12)->TotalExp}));
    for (const auto& [id, card] : seen->Inventory.Cards)
        EXPECT_LE(card->Level.Value, 12) << id;
    EXPECT_THAT(seen->FavoriteStamps, ElementsAre(2, 0, 0, 3));
    EXPECT_THAT(seen->MusicFavoriteDecks.at(0).MusicIds, ElementsAre(220001));

    // Another card takes the place of the withdrawn leader, so that the deck can still be played with.
    Deck deck = seen->MainDeck();
    EXPECT_TRUE(deck.IsFilledMainCards());
    EXPECT_THAT(deck.CardIds, Not(Contains(Supporter)));
    EXPECT_GT(deck.GetParameterDetail(*seen).Total, 0);
    EXPECT_TRUE(_device.Call(IHomeService::GetHomeDataAsync, {}).Notifications.contains(HomeNotificationType::Present));

    // The client sends back whole lists. Entries for withdrawn rows are missing in these lists, because the server has
    // not sent them to the client. The server must keep these entries.
    const int changedSlot = 1, taken = deck.CardIds.at(changedSlot);
    const auto reserve = std::ranges::find_if(seen->Inventory.Cards, [&](const auto& entry) {
        return std::ranges::none_of(deck.CardIds, [&](int id) {
            return id != 0 && CardMaster::Get(id)->CharacterPrimaryKey == entry.second->Master()->CharacterPrimaryKey;
        });
    });
    ASSERT_NE(reserve, seen->Inventory.Cards.end());
    deck.CardIds.at(changedSlot) = reserve->first;
    _device.Call(ICardService::ModifyDeckContentAsync, deck);
    _device.Call(IClubService::ModifyDeckContentAsync, seen->ClubDecks.at(seen->ClubVisualDeckId));
    _device.Call(IUserService::EditFavoriteStampsAsync, {2, 8, 0, 3});
    _device.Call(IMusicService::SetMusicFavoriteStatusAsync, 140002, std::vector{true, false, false, false});
    _device.Call(IClubService::GetLiveSEInfoAsync);

    BringBack();
    UserResponse expected = *before;
    expected.UserDecks.at(before->MainDeckId).CardIds.at(changedSlot) = reserve->first;
    expected.FavoriteStamps = {2, 8, Stamp, 3};
    expected.MusicFavoriteDecks.at(0).MusicIds = {Song, 220001, 140002};
    const auto after = Login();
    EXPECT_NE(taken, reserve->first);
    EXPECT_EQ(after->MainDeck().CardIds, expected.MainDeck().CardIds);
    EXPECT_TRUE(DeepEquals(expected, *after));
}

TEST_F(WithdrawnRowsTest, ABandThatAnUpdateAddsStartsAtLevelOne)
{
    constexpr int Band = 8;
    EditTable<UnitMaster>([](auto& bands) { bands.push_back({.Id = Band, .CanTraining = true}); });
    EXPECT_EQ(Login()->UnitLevels.at(Band).Value, 1);
}

TEST_F(WithdrawnRowsTest, PresentsOfWithdrawnItemsWaitUntilTheItemsReturn)
{
    const GachaMaster* gacha =
        GachaMaster::First([](const GachaMaster* row) { return row->Type == GachaType::StepUp; });
    // The ids of two roulette effects that the player has won. Later, this test removes the first one from the tables.
    constexpr int withdrawn = 5, other = 4;
    const Reward presents[] = {
        {RewardCategory::Stock, Battery, 2}, {RewardCategory::Card, Dress, 1},  {RewardCategory::ClubItem, Floor, 1},
        {RewardCategory::Honor, Honor, 1},   {RewardCategory::Stamp, Stamp, 1}, {RewardCategory::Music, Song, 1},
        {RewardCategory::Movie, Song, 1},
    };
    AsUser(1, [&](Call& call) {
        for (const Reward& present : presents)
            PresentBox(call).Put(present, "", StartTime);
        GachaBook::Of(call).RouletteIds[gacha->Id] = {withdrawn, other};
    });
    const auto box = [this] { return _device.Call(IPresentService::GetAllPresentsAsync).Presents; };
    const auto dueOnes = [&] {
        std::vector<std::int64_t> ids;
        for (const auto& [id, present] : box())
            if (!present.ReceivedAt)
                ids.push_back(id);
        return ids;
    };
    const auto all = dueOnes();

    Withdraw<StockMaster>({Battery});
    Withdraw<CardMaster>({Dress});
    Withdraw<ClubItemMaster>({Floor});
    Withdraw<HonorMaster>({Honor});
    Withdraw<StampMaster>({Stamp});
    Withdraw<MusicMaster>({Song});
    Withdraw<ChartMaster>([](const ChartMaster& chart) { return chart.MusicPrimaryKey == Song; });
    Withdraw<GachaRouletteMaster>({withdrawn});
    EXPECT_EQ(dueOnes().size(), all.size() - std::size(presents));
    const auto home = _device.Call(IHomeService::GetHomeDataAsync, {});
    EXPECT_EQ(home.Notifications.at(HomeNotificationType::Present), std::ssize(dueOnes()));
    _device.Call(IPresentService::ClaimAsync, dueOnes());
    EXPECT_THAT(dueOnes(), testing::IsEmpty());
    const GachaDrawMaster* step = gacha->GetDraws().at(0);
    const auto drawn = _device.Call(IGachaService::DrawGachaAsync, step->Id, 1);

    BringBack();
    EXPECT_EQ(dueOnes().size(), std::size(presents));
    _device.Call(IPresentService::ClaimAsync, dueOnes());
    EXPECT_THAT(dueOnes(), testing::IsEmpty());
    AsUser(1, [&](Call& call) {
        EXPECT_THAT(GachaBook::Of(call).RouletteIds.at(gacha->Id), ElementsAre(withdrawn, other, drawn.RouletteId));
    });
}

} // namespace
} // namespace Server
