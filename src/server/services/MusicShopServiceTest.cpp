#include "master/episodes/EpisodeMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"
#include "server/calls/Call.h"
#include "server/players/Friends.h"
#include "server/players/Ledger.h"
#include "server/testing/ServiceTest.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IMusicService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;
using testing::ElementsAre;
using testing::Pair;

class MusicShopServiceTest : public ServiceTest {
protected:
    static constexpr int GiftMedal = 701, OwnMedal = 702, Pearl = 9903;
    // Ids of songs. `Cover` is the first of five covers with successive ids, and brings a bonus when it is bought.
    static constexpr int Cover = 9001, Collabo = 9006, Withdrawn = 9007, Original = 110001;

    MusicShopServiceTest()
    {
        EditTable<RewardMaster>([](std::vector<RewardMaster>& rows) {
            rows.push_back({.Id = Cover, .Category = RewardCategory::Stock, .RewardId = 11, .Amount = 3});
        });
        EditTable<MusicMaster>([](std::vector<MusicMaster>& rows) {
            for (int id = Cover; id <= Withdrawn; ++id) {
                rows.push_back({.Id = id,
                                .Category = id == Collabo ? MusicCategory::Collabo : MusicCategory::Cover,
                                .EndDate = id == Withdrawn ? StartTime.AddDays(-1) : StartTime.AddDays(9),
                                .PurchaseBonusesPrimaryKey = id == Cover ? std::vector{Cover} : std::vector<int>()});
            }
        });
    }

    void GiveMedals(int stockId, int amount)
    {
        AsUser(1, [&](Call& call) { Ledger(call).GrantStock(stockId, amount); });
    }

    TestDevice _buyer = NewPlayer();
    TestDevice _other = NewPlayer();
};

TEST_F(MusicShopServiceTest, OwnMedalsAreSpentBeforeGiftMedals)
{
    GiveMedals(OwnMedal, 1);
    GiveMedals(GiftMedal, 1);
    const auto first = _buyer.Call(IMusicService::PurchaseMusicAsync, Cover);
    EXPECT_TRUE(first.Musics.contains(Cover) && first.Stocks.contains(11));
    EXPECT_EQ(first.Stocks.at(OwnMedal), 0);
    EXPECT_EQ(_buyer.StatusOf(IMusicService::PurchaseMusicAsync, Cover), LimitExceed);
    EXPECT_EQ(_buyer.Call(IMusicService::PurchaseMusicAsync, Cover + 1).Stocks.at(GiftMedal), 0);

    const std::pair<int, ApiStatusCode> refused[] = {{Cover + 2, StockNotEnough},
                                                     {Collabo, StockNotEnough},
                                                     {Withdrawn, TermsNotValid},
                                                     {Original, BadRequest},
                                                     {5, TermsNotValid}};
    for (const auto& [musicId, status] : refused)
        EXPECT_EQ(_buyer.StatusOf(IMusicService::PurchaseMusicAsync, musicId), status) << musicId;
    EXPECT_THAT(_other.Call(IMusicService::GetMusicOwnedInfoAsync, 1).MusicIds, ElementsAre(Cover, Cover + 1));
}

TEST_F(MusicShopServiceTest, AWishlistHoldsAtMostFourSongs)
{
    for (const int musicId : {Cover, Cover + 1, Cover + 1, Cover + 2, Cover + 3})
        _other.Call(IMusicService::SetMusicWishlistAsync, musicId, true);
    EXPECT_EQ(_other.StatusOf(IMusicService::SetMusicWishlistAsync, Cover + 4, true), LimitExceed);
    _other.Call(IMusicService::SetMusicWishlistAsync, Cover + 1, false);
    EXPECT_EQ(_other.StatusOf(IMusicService::SetMusicWishlistAsync, Collabo, true), BadRequest);

    EXPECT_THAT(_buyer.Call(IMusicService::GetMusicOwnedInfoAsync, 2).Wishlists,
                ElementsAre(Cover, Cover + 2, Cover + 3));
    EXPECT_THAT(_buyer.Call(IMusicService::GetMyMusicWishListAsync), ElementsAre());
    EXPECT_EQ(_buyer.StatusOf(IMusicService::GetMusicOwnedInfoAsync, 77), PlayerDataNotFound);
}

TEST_F(MusicShopServiceTest, AGiftedSongArrivesOnTheReceiversHomeScreen)
{
    AsUser(1, [](Call& call) { Friends::UpToDate(call).Set(2, Shared::Objects::FriendStatus::Friend); });
    const auto theFriend = [&] { return _buyer.Call(IFriendService::GetFriendListAsync, Cover).at(0); };
    const MusicPresentRequest gift{.TargetUserId = 2, .MusicId = Cover};
    _other.Call(IMusicService::SetMusicWishlistAsync, Cover, true);
    EXPECT_TRUE(theFriend().IsMusicFavorite && !theFriend().MusicOwned);

    GiveMedals(GiftMedal, 2);
    EXPECT_THAT(_buyer.Call(IMusicService::PresentMusicAsync, gift), ElementsAre(Pair(GiftMedal, 1)));
    EXPECT_TRUE(theFriend().MusicOwned);
    EXPECT_THAT(_buyer.Call(IMusicService::GetMusicOwnedInfoAsync, 2).MusicIds, ElementsAre(Cover));
    EXPECT_EQ(_buyer.StatusOf(IMusicService::PresentMusicAsync, gift), PresentAlreadyExists);
    EXPECT_EQ(_other.StatusOf(IMusicService::PurchaseMusicAsync, Cover), PresentAlreadyExists);
    EXPECT_THAT(_other.Call(IMusicService::GetMusicPresentInfoAsync), ElementsAre());

    const auto home = _other.Call(IHomeService::GetHomeDataAsync, {});
    EXPECT_EQ(home.MusicPresents.at(0).SentUserProfile->Id, 1);
    EXPECT_TRUE(home.Inventory->Musics.contains(Cover) && home.Inventory->Stocks.contains(11));
    EXPECT_THAT(_other.Call(IHomeService::GetHomeDataAsync, {}).MusicPresents, ElementsAre());
    EXPECT_EQ(_other.Call(IMusicService::GetMusicPresentInfoAsync).at(0).ReceivedDateTime, StartTime);
    EXPECT_THAT(_other.Call(IMusicService::GetMyMusicWishListAsync), ElementsAre());
    EXPECT_EQ(_buyer.StatusOf(IMusicService::PresentMusicAsync, gift), LimitExceed);
}

TEST_F(MusicShopServiceTest, PlayersReceiveASongAsAGiftAtACertainLevel)
{
    constexpr int Level = 31, March = 460001;
    const auto giftsAtHome = [](TestDevice& device) {
        return device.Call(IHomeService::GetHomeDataAsync, {}).MusicPresents;
    };
    AsUser(1, [](Call&) { Player::Data->Profile->Level.Value = Level - 1; });
    EXPECT_THAT(giftsAtHome(_buyer), ElementsAre());
    AsUser(1, [](Call&) { Player::Data->Profile->Level.Value = Level; });
    EXPECT_EQ(_buyer.StatusOf(IMusicService::PurchaseMusicAsync, March), PresentAlreadyExists)
        << "the song must not be for sale, because it waits on the home screen as a gift";
    const auto gifts = giftsAtHome(_buyer);
    ASSERT_EQ(gifts.size(), 1u);
    EXPECT_TRUE(gifts[0].MusicId == March && !gifts[0].SentUserProfile);
    EXPECT_TRUE(RecordOf(1)->Inventory.Musics.contains(March));
    EXPECT_THAT(giftsAtHome(_buyer), ElementsAre());

    AsUser(2, [](Call&) {
        Player::Data->Profile->Level.Value = Level;
        Player::Data->Inventory.Musics.insert(March);
    });
    EXPECT_THAT(giftsAtHome(_other), ElementsAre());
}

TEST_F(MusicShopServiceTest, ReadersOfAChapterReceiveASongThatIsAddedToItLater)
{
    constexpr int Chapter = 120001, Song = Cover + 1;
    AsUser(1, [](Call&) {
        Player::Data->Episodes.push_back(
            {EpisodeCategory::Unit, Chapter, Shared::Objects::EpisodeStatus::ReadCompleted});
    });
    EditTable<RewardMaster>([](auto& rows) {
        rows.push_back({.Id = Song, .Category = RewardCategory::Music, .RewardId = Song, .Amount = 1});
    });
    EditTable<EpisodeMaster>(
        [&](auto& rows) { std::ranges::find(rows, Chapter, &EpisodeMaster::Id)->RewardsPrimaryKey.push_back(Song); });

    EXPECT_EQ(_buyer.Call(IHomeService::GetHomeDataAsync, {}).MusicPresents.at(0).MusicId, Song);
    EXPECT_THAT(_buyer.Call(IHomeService::GetHomeDataAsync, {}).MusicPresents, ElementsAre());
    EXPECT_THAT(_other.Call(IHomeService::GetHomeDataAsync, {}).MusicPresents, ElementsAre());
}

TEST_F(MusicShopServiceTest, TheServerRefusesInvalidSongGifts)
{
    GiveMedals(OwnMedal, 1);
    GiveMedals(Pearl, 1);
    const std::pair<MusicPresentRequest, ApiStatusCode> cases[] = {
        {{2, Cover}, StockNotEnough}, {{1, Cover}, BadRequest},       {{77, Cover}, PlayerDataNotFound},
        {{2, Collabo}, BadRequest},   {{2, Cover, 4711}, BadRequest}, {{2, Withdrawn}, TermsNotValid},
    };
    for (const auto& [gift, status] : cases)
        EXPECT_EQ(_buyer.StatusOf(IMusicService::PresentMusicAsync, gift), status)
            << gift.TargetUserId << " " << gift.MusicId;
}

} // namespace
} // namespace Server
