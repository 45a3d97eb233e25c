#include "server/residents/Resident.h"

#include "core/Utf8.h"
#include "master/cards/CardMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/testing/FillTable.h"
#include "server/lives/Play.h"
#include "server/players/DJBooth.h"
#include "server/players/Extremes.h"
#include "server/players/Ledger.h"
#include "server/players/MadeUpPast.h"
#include "server/players/PlayerTexts.h"
#include "server/players/Profiles.h"
#include "server/rooms/RoomUsers.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "shared/api/ILiveService.h"
#include "shared/api/IMusicService.h"
#include "shared/api/IPurchaseService.h"
#include "shared/api/IUserService.h"
#include "shared/consts/Consts.h"
#include "shared/logic/MusicSale.h"

#include <numeric>

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

class ResidentTest : public OnePlayerTest {
protected:
    static constexpr int Easy = 1100011;

    ResidentTest()
    {
        FillTable<ChartNoteCountMaster>({{.ChartId = Easy, .Section = ChartSectionType::Full, .Count = 100}});
    }
};

TEST_F(ResidentTest, EveryResidentHasTheDataOfAValidPlayer)
{
    AsUser(1, [](Call& call) {
        std::set<int> numbers;
        for (const Resident& resident : Resident::AllWithAccounts(call)) {
            SCOPED_TRACE(resident.Nickname);
            EXPECT_TRUE(numbers.insert(resident.Number).second);
            CheckPlayerText(resident.Nickname, CommonValueType::NicknameMaxLength, Blank::Refused);
            CheckPlayerText(resident.Comment, CommonValueType::CommentMaxLength, Blank::Allowed);
            call.OnBehalfOf(resident.UserId(), [&] {
                std::set<int> characters;
                for (const int cardId : Player::Data->MainDeck().CardIds)
                    EXPECT_TRUE(characters.insert(CardMaster::Get(cardId)->CharacterPrimaryKey).second);
                EXPECT_TRUE(Player::Data->MainDeck().IsFilledMainCards());
                EXPECT_EQ(DescribeCaller(call).ClothesCardId, resident.Clothes) << "the resident must own this costume";
                EXPECT_TRUE(Player::Data->ChartClearInfos.contains(Easy));
                EXPECT_LE(resident.Wishes.size(), Shared::Consts::MusicShopConsts::MaxWishlistCount);
                for (const int musicId : resident.Wishes)
                    EXPECT_TRUE(Shared::Logic::CanBeGiven(MusicMaster::Get(musicId))) << musicId;
                for (const DJBoothMedley& setlist : call.Record<DJBooth>().Setlists)
                    EXPECT_THAT(setlist.GetMusics(), testing::AllOf(SizeIs(4), testing::Each(testing::NotNull())));
                const RoomHabits& habits = resident.InRooms;
                for (const int stampId : {habits.Greeting, habits.Song, habits.Praise, habits.Answer})
                    EXPECT_TRUE(stampId == 0
                                || std::ranges::count(Player::GetStamps(), stampId, &StampMaster::Id) == 1);
                constexpr int SeeYouTonight = 12;
                for (const int stampId : {habits.Greeting, habits.Song, habits.Answer})
                    EXPECT_NE(stampId, SeeYouTonight) << "this stamp says goodbye, so it must only be used at the end";
            });
        }
        EXPECT_GE(numbers.size(), 20u);
    });

    NewPlayer();
    EXPECT_EQ(RecordOf(2)->Profile->Id, 2)
        << "the next player must get the next number, although residents have been added";
}

TEST_F(ResidentTest, ResidentsGetOnlyScoresThatArePossibleWithoutTheLivePass)
{
    AsUser(1, [](Call&) {
        const Play play{.ChartIds = {Easy}, .MainCardIds = Player::Data->MainDeck().CardIds, .DeckPower = 100'000};
        Random random(1);
        Shared::Logic::EvaluationCounts all{};
        for (int live = 0; live < 100; ++live) {
            const ScoreData score = MakeUpScore(play.Charts(), play.DeckPower, random.Float(0, 1.3f), random);
            play.CheckScore(score);
            const auto counts = score.GetEvaluationCounts();
            EXPECT_EQ(std::reduce(counts.begin(), counts.end()), 100);
            EXPECT_GE(score.MaxCombo, 100 / (score.BadCount + score.MissCount + 1))
                << "with so few misses, the longest combo cannot be shorter than this";
            std::ranges::transform(all, counts, all.begin(), std::plus());
        }
        using testing::Gt;
        EXPECT_THAT(all, testing::ElementsAre(0, Gt(0), Gt(0), Gt(0), Gt(0), Gt(0)))
            << "residents have no live pass, so they must not get the best grade";
    });
}

TEST_F(ResidentTest, TheExtremesCommandMakesNamesAsLongAsAllowed)
{
    AsUser(1, [](Call& call) {
        SetLargestValues(call);
        const int longest = CommonValueTypeExtensions::GetValue(CommonValueType::NicknameMaxLength);
        for (const std::int64_t userId : {std::int64_t{1}, Resident::All().front().UserId()}) {
            const UserProfile& profile = *call.RecordOf<UserResponse>(userId).Profile;
            EXPECT_EQ(Utf8::Length(profile.Nickname), longest);
            CheckPlayerText(profile.Nickname, CommonValueType::NicknameMaxLength, Blank::Refused);
            CheckPlayerText(profile.Comment, CommonValueType::CommentMaxLength, Blank::Refused);
        }
    });
}

TEST_F(ResidentTest, AResidentAcceptsAFriendRequestWithinAnHour)
{
    const auto resident = _device.Call(IFriendService::GetUserIdFromPlayerIdAsync, "000000001");
    EXPECT_EQ(_device.Call(IFriendService::SendFriendRequestAsync, resident, false).Status, FriendStatus::Sent);
    EXPECT_THAT(_device.Call(ILiveService::GetFriendScoreAsync, Easy), IsEmpty());

    Pass(TimeSpan::FromHours(1));
    const auto today = _device.Call(ILiveService::GetFriendScoreAsync, Easy);
    Pass(TimeSpan::FromHours(48));
    const auto later = _device.Call(ILiveService::GetFriendScoreAsync, Easy);

    EXPECT_GT(today.at(0).ClearInfo->Score, 0);
    EXPECT_EQ(later.at(0).ClearInfo->Score, today.at(0).ClearInfo->Score);
    EXPECT_GT(today.at(0).Profile->LastLoginAt, StartTime) << "the resident must have logged in to accept the request";
    EXPECT_GT(later.at(0).Profile->LastLoginAt, today.at(0).Profile->LastLoginAt);
}

TEST_F(ResidentTest, ResidentsLogInOnlyOnSomeEvenings)
{
    Pass(TimeSpan::FromHours(16)); // until four in the morning, when no resident comes any more
    for (int night = 0; night < 3; ++night) {
        AsUser(1, [](Call& call) {
            std::set<Date> visits;
            for (const Resident& resident : Resident::AllWithAccounts(call))
                visits.insert(PublicProfile(call, resident.UserId())->LastLoginAt);
            EXPECT_THAT(visits, SizeIs(Resident::All().size()));
            for (const Date visit : visits)
                EXPECT_TRUE(visit.Hour() >= 18 || visit.Hour() < 4) << visit;
            const Date evening = call.Now().AddHours(-10);
            const auto came = std::ranges::count_if(visits, [=](Date visit) { return visit >= evening; });
            EXPECT_THAT(came, testing::AllOf(testing::Gt(10), testing::Lt(std::ssize(visits))));
        });
        Pass(TimeSpan::FromDays(1));
    }
}

TEST_F(ResidentTest, AResidentKeepsASongReceivedAsAGift)
{
    const Resident& resident =
        *std::ranges::find_if(Resident::All(), [](const Resident& each) { return each.Wishes.size() == 1; });
    const int song = resident.Wishes.at(0);
    AsUser(1, [&](Call& call) {
        Resident::PrepareRecords(call);
        Ledger(call).GrantStock(MusicCategoryExtensions::GetPresentStockId(MusicMaster::Get(song)->Category), 1);
    });
    const auto songs = [&] { return _device.Call(IMusicService::GetMusicOwnedInfoAsync, resident.UserId()); };
    EXPECT_THAT(songs().Wishlists, testing::ElementsAre(song));
    EXPECT_THAT(songs().MusicIds, IsEmpty());

    _device.Call(IMusicService::PresentMusicAsync, {.TargetUserId = resident.UserId(), .MusicId = song});
    EXPECT_THAT(songs().MusicIds, testing::ElementsAre(song));
    for (int day = 1; day <= 2; ++day) {
        Pass(TimeSpan::FromDays(1));
        AsUser(1, [](Call& call) { Resident::PrepareRecords(call); });
        EXPECT_THAT(songs().MusicIds, testing::ElementsAre(song)) << "on day " << day;
        EXPECT_THAT(songs().Wishlists, IsEmpty()) << "on day " << day;
    }
}

TEST_F(ResidentTest, TheVeteranCommandCreatesAnAdvancedPlayableAccount)
{
    _server.RunCommand("veteran 1");
    const auto veteran = _device.Call(IUserService::GetFullUserInfoAsync);
    EXPECT_EQ(veteran->TutorialPhase, TutorialPhase::None);
    EXPECT_GT(veteran->MainDeck().CardIds.size(), 4u);
    EXPECT_GT(veteran->Inventory.Cards.size(), 20u);
    EXPECT_THAT(veteran->Episodes, Not(IsEmpty()));
    EXPECT_GT(veteran->Profile->HighScoreRating, 0);
    EXPECT_THAT(_device.Call(ILiveService::GetFriendScoreAsync, Easy), Not(IsEmpty()));
    EXPECT_GT(_device.Call(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, std::nullopt)
                  .at(Shared::Consts::PurchaseConsts::R2XPassId)
                  .ExpireAt,
              StartTime);
    _device.Call(ILiveService::StartSoloLiveAsync, {.ChartIds = {Easy}, .VoltageUseCount = 1, .DeckId = 1});

    _server.RunCommand("veteran 1");
    EXPECT_EQ(RecordOf(1)->Inventory.Stocks, veteran->Inventory.Stocks)
        << "a second \"veteran\" command must not change anything";
}

TEST_F(ResidentTest, TheVeteranCommandWorksWithoutResidents)
{
    const_cast<std::vector<Resident>&>(Resident::All()).clear();
    _server.RunCommand("veteran 1");
    EXPECT_GT(RecordOf(1)->Inventory.Cards.size(), 20u);
}

} // namespace
} // namespace Server
