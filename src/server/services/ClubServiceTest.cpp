#include "master/characters/AppearanceMasters.h"
#include "master/club/ClubItemMaster.h"
#include "master/testing/FillTable.h"
#include "server/lives/GuestBook.h"
#include "server/residents/Resident.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/ICharacterService.h"
#include "shared/api/IClubService.h"
#include "shared/api/IDJBoothService.h"
#include "shared/api/IHomeService.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using enum ApiStatusCode;
using testing::ElementsAre;
using testing::Pair;

constexpr int Backdrop = 1011;
constexpr int Disk = 1022;
constexpr int PoolBackdrop = 2011;
constexpr int PoolBar = 2013;
constexpr int Coin = 9901;

class ClubServiceTest : public OnePlayerTest {
protected:
    void AtLevel(int level)
    {
        AsUser(1, [level](Call&) { Player::Data->Profile->Level.Value = level; });
    }
};

TEST_F(ClubServiceTest, AnArrangementAcceptsOnlyOwnedItemsOnFittingSpots)
{
    const std::pair<ClubDeck, ApiStatusCode> refused[] = {
        {{11, "多的", {}}, BadRequest},
        {{2, "別人的", {{11, PoolBackdrop}}}, BadRequest},
        {{2, "收走的", {{11, 999}}}, TermsNotValid},
        {{2, "不合", {{12, Backdrop}}}, BadRequest},
        {{2, "沒有這裡", {{99, Backdrop}}}, BadRequest},
        {{2, "一二三四五六七八九十一", {}}, StringLengthNotCorrect},
    };
    for (const auto& [deck, code] : refused)
        ExpectRefused(code, IClubService::ModifyDeckContentAsync, deck);
    ExpectRefused(BadRequest, IClubService::SetVisualDeckIdAsync, 0);
    ExpectRefused(BadRequest, IClubService::SetEffectDeckIdAsync, 11);
    ExpectRefused(BadRequest, IClubService::ModifyFormationAsync, 2);

    _device.Call(IClubService::ModifyDeckContentAsync, {2, "唱片牆", {{23, Disk}}});
    _device.Call(IClubService::SetVisualDeckIdAsync, 2);
    _device.Call(IClubService::SetEffectDeckIdAsync, 3);
    _device.Call(IClubService::ModifyFormationAsync, 1);
    const auto stored = RecordOf(1);
    EXPECT_THAT(stored->ClubDecks.at(2).ItemIds, ElementsAre(Pair(23, Disk)));
    EXPECT_EQ(std::tuple(stored->ClubVisualDeckId, stored->ClubEffectDeckId, stored->ClubFormationId),
              std::tuple(2, 3, 1));
}

TEST_F(ClubServiceTest, BuyingAnOwnedItemRaisesItsLevel)
{
    AsUser(1, [](Call&) { Player::Data->Inventory.Stocks = {{Coin, 10000}}; });
    ExpectRefused(ConditionNotSatisfied, IClubService::BuyItemAsync, PoolBackdrop);
    AtLevel(5);
    const BuyClubItemResponse bought = _device.Call(IClubService::BuyItemAsync, PoolBackdrop);
    EXPECT_EQ(std::pair(bought.Item->Id, bought.Item->Level), std::pair(PoolBackdrop, 1));
    EXPECT_THAT(bought.Stocks, ElementsAre(Pair(Coin, 8000)));
    EXPECT_EQ(_device.Call(IClubService::BuyItemAsync, PoolBar).Item->Level, 1);

    EXPECT_EQ(_device.Call(IClubService::BuyItemAsync, PoolBackdrop).Item->Level, 2);
    EXPECT_THAT(RecordOf(1)->Inventory.Stocks, ElementsAre(Pair(Coin, 2000)));
    ExpectRefused(StockNotEnough, IClubService::BuyItemAsync, PoolBackdrop);
    ExpectRefused(TermsNotValid, IClubService::BuyItemAsync, 999);

    AsUser(1, [](Call&) { Player::FindClubItem(Backdrop)->Level = 5; });
    ExpectRefused(LimitExceed, IClubService::BuyItemAsync, Backdrop);
    _device.Call(IClubService::SetEffectTypeAsync, Backdrop, ClubItemEffectType::Special);
    EXPECT_EQ(RecordOf(1)->Inventory.ClubItems.at(Backdrop)->EffectType, ClubItemEffectType::Special);
    ExpectRefused(ConditionNotSatisfied, IClubService::SetEffectTypeAsync, PoolBackdrop, ClubItemEffectType::Special);
    ExpectRefused(BadRequest, IClubService::SetEffectTypeAsync, 2012, ClubItemEffectType::Normal);
}

TEST_F(ClubServiceTest, AWithdrawnItemIsNoLongerRequiredForBuyingOthers)
{
    AsUser(1, [](Call&) { Player::Data->Inventory.Stocks = {{Coin, 10000}}; });
    AtLevel(5);
    const auto endBackdrop = [&](Date end) {
        EditTable<ClubItemMaster>(
            [end](auto& items) { std::ranges::find(items, PoolBackdrop, &ClubItemMaster::Id)->EndDate = end; });
    };
    endBackdrop(StartTime);
    ExpectRefused(ConditionNotSatisfied, IClubService::BuyItemAsync, PoolBar);
    endBackdrop(StartTime.AddSeconds(-1));
    EXPECT_EQ(_device.Call(IClubService::BuyItemAsync, PoolBar).Item->Level, 1);
    ExpectRefused(TermsNotValid, IClubService::BuyItemAsync, PoolBackdrop);
}

TEST_F(ClubServiceTest, VisitorsSeeTheClubAndItsPublicSetLists)
{
    const std::int64_t host = _device.Call(IDJBoothService::GetRandomUserIdAsync);
    EXPECT_GE(host, 1'000'000'000);
    EXPECT_FALSE(_device.Call(IDJBoothService::GetUserClubAsync, host).Medleys.empty())
        << "a random club must have a set list to play";
    ExpectRefused(PlayerDataNotFound, IDJBoothService::GetUserClubAsync, 999);

    // This resident's only set list is not open to visitors.
    const std::int64_t baker = 1'000'000'002;
    const UserClubResponse club = _device.Call(IDJBoothService::GetUserClubAsync, baker);
    EXPECT_EQ(club.Profile->Nickname, "第十二階");
    EXPECT_EQ(club.MainDeck.CardIds.front(), 412001);
    EXPECT_EQ(club.Club.Items.at(11)->Id, Backdrop);
    EXPECT_EQ(club.LikeAvailable, LikeAvailable::Available);
    EXPECT_TRUE(club.Medleys.empty());

    _device.Call(IHomeService::SendLikeAsync, baker);
    EXPECT_EQ(_device.Call(IDJBoothService::GetUserClubAsync, baker).LikeAvailable, LikeAvailable::IsAlreadyLike);
    EXPECT_EQ(_device.Call(IDJBoothService::GetUserClubAsync, 1).LikeAvailable, LikeAvailable::None);
}

TEST_F(ClubServiceTest, GuestBookEntriesStayNewUntilTheOwnerReadsThem)
{
    TestDevice visitor = NewPlayer();
    _server.RunCommand("veteran 1");
    const auto hasNews = [&] { return _device.Call(IDJBoothService::GetUserClubAsync, 1).HasNewScoreLog; };
    const auto newEntries = [](const ScoreLogResponse& book) {
        return std::ranges::count_if(book.Logs, [&](const auto& log) { return log.CreatedAt > book.NewBorder; });
    };

    const auto badge = [&] {
        return _device.Call(IHomeService::GetHomeDataAsync, {}).Notifications.at(HomeNotificationType::GuestBook);
    };

    const ScoreLogResponse seen = visitor.Call(IDJBoothService::GetScoreLogAsync, 1);
    EXPECT_EQ(badge(), newEntries(seen));
    EXPECT_TRUE(std::ranges::is_sorted(seen.Logs, std::greater(), &DJBoothScoreLog::CreatedAt));
    EXPECT_TRUE(hasNews());
    EXPECT_EQ(newEntries(_device.Call(IDJBoothService::GetScoreLogAsync, 1)), newEntries(seen));
    EXPECT_FALSE(hasNews());
    EXPECT_EQ(badge(), 0);
    EXPECT_EQ(newEntries(_device.Call(IDJBoothService::GetScoreLogAsync, 1)), 0);

    const std::int64_t first = seen.Logs.front().Id;
    EXPECT_EQ(visitor.StatusOf(IDJBoothService::DeleteScoreLogAsync, first), BadRequest);
    _device.Call(IDJBoothService::DeleteScoreLogAsync, first);
    EXPECT_EQ(visitor.Call(IDJBoothService::GetScoreLogAsync, 1).Logs.size(), seen.Logs.size() - 1);
    // Deleting an entry that is already gone is no error, because the player's screen may still show the entry.
    visitor.Call(IDJBoothService::DeleteScoreLogAsync, first);
}

TEST_F(ClubServiceTest, ACharacterCanWearOnlyTheirOwnUnlockedCostumes)
{
    constexpr int Loko = 11;
    ExpectRefused(BadRequest, ICharacterService::ChangeClothesAsync, 12, 114001);
    ExpectRefused(BadRequest, ICharacterService::ChangeClothesAsync, Loko, 117001);
    _device.Call(ICharacterService::ChangeClothesAsync, Loko, 114001);
    EXPECT_THAT(RecordOf(1)->CharacterClothes, ElementsAre(Pair(Loko, 114001)));
    _device.Call(ICharacterService::ChangeClothesAsync, Loko, 0);
    EXPECT_TRUE(RecordOf(1)->CharacterClothes.empty());

    ExpectRefused(BadRequest, ICharacterService::PurchaseClothAsync, 117001);
    EditTable<ClothMaster>([](auto& costumes) {
        std::ranges::find(costumes, 117001, &ClothMaster::Id)->RequiredStockId = Coin;
        std::ranges::find(costumes, 117001, &ClothMaster::Id)->RequiredAmount = 20'000;
    });
    _device.Call(ICharacterService::PurchaseClothAsync, 117001);
    ExpectRefused(LimitExceed, ICharacterService::PurchaseClothAsync, 117001);
    _device.Call(ICharacterService::ChangeClothesAsync, Loko, 117001);
    EXPECT_EQ(RecordOf(1)->Inventory.Stocks.at(Coin), 0);
}

} // namespace
} // namespace Server
