#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/testing/FillTable.h"
#include "server/lives/GuestBook.h"
#include "server/lives/Play.h"
#include "server/players/Friends.h"
#include "server/players/Ledger.h"
#include "server/players/MusicGifts.h"
#include "server/progress/Progress.h"
#include "server/residents/Resident.h"
#include "server/system/ServerContent.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IMusicService.h"
#include "shared/api/IUserService.h"
#include "shared/logic/MusicSale.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using enum HomeNotificationType;
using testing::AllOf;
using testing::Ge;
using testing::Le;

class ResidentVisitsTest : public OnePlayerTest {
protected:
    ResidentVisitsTest() { _server.RunCommand("tutorial 1 None"); }

    HomeDataResponse Home() { return _device.Call(IHomeService::GetHomeDataAsync, {}); }

    // Opens the home screen, and returns how many notifications of these types it shows. The likes tell how often
    // residents have visited the player, because each visit leaves one like.
    int News(const std::set<HomeNotificationType>& types = {Like, FriendRequest})
    {
        int count = 0;
        for (const auto& [type, marks] : Home().Notifications)
            count += types.contains(type) ? marks : 0;
        return count;
    }

    // Here, "live" is a verb and not a song: the player lives through these days, and visits the home screen on each of
    // them.
    void Live(int days, const std::function<void()>& atHome = [] {})
    {
        for (int day = 0; day < days; ++day) {
            Pass(TimeSpan::FromDays(1));
            Home();
            atHome();
        }
    }

    void MeetInRoom(std::int64_t other)
    {
        AsUser(1, [other](Call& call) {
            const Play play{.ChartIds = {1100011}, .Kind = PlayKind::Multi, .Companions = {1, other}};
            Ledger gains(call);
            LiveResult reply;
            call.Report(Progress::LiveFinished{play, ScoreData(), ClearRank::Normal, ScoreRank::C, gains, reply});
        });
    }

    std::vector<std::int64_t> WhoAsks()
    {
        std::vector<std::int64_t> asking;
        for (const FriendProfile& other : _device.Call(IFriendService::GetFriendListAsync, 0))
            if (other.Status == FriendStatus::Pending)
                asking.push_back(other.Profile->Id);
        return asking;
    }
};

TEST_F(ResidentVisitsTest, NobodyVisitsOnTheFirstEvening)
{
    // On many evenings nobody comes anyway, so this looks at the first evening of several players.
    for (int user = 2; user <= 15; ++user) {
        _device = NewPlayer();
        _server.RunCommand(fmt::format("tutorial {} None", user));
        News();
        Pass(TimeSpan::FromHours(17));
        EXPECT_EQ(News(), 0);
        Pass(TimeSpan::FromHours(7));
    }
}

TEST_F(ResidentVisitsTest, EveryNewPlayerGetsAVisitorWithinAWeek)
{
    for (int user = 2; user <= 15; ++user) {
        _device = NewPlayer();
        _server.RunCommand(fmt::format("tutorial {} None", user));
        News();
        Live(7);
        EXPECT_GE(News(), 1);
    }
}

TEST_F(ResidentVisitsTest, ResidentsVisitThePlayerAFewTimesAWeek)
{
    const auto guestsWereThere = [this] {
        for (const DJBoothScoreLog& entry : _device.Call(IDJBoothService::GetScoreLogAsync, 1).Logs)
            EXPECT_GE(entry.Profile->LastLoginAt, entry.CreatedAt)
                << "a visitor must have logged in by the time of the visit, because friend lists show the last login";
    };
    Pass(TimeSpan::FromHours(15)); // until three in the morning, after the first night's visit
    News();
    for (int week = 0, before = 0; week < 8; ++week) {
        Live(7, guestsWereThere);
        const int news = News();
        EXPECT_LE(news - std::exchange(before, news), 4);
    }
    const auto book = _device.Call(IDJBoothService::GetScoreLogAsync, 1).Logs;
    const auto likes = _device.Call(IHomeService::GetAllLikesAsync).Likes;
    std::set<std::string> said;
    for (const DJBoothScoreLog& entry : book) {
        EXPECT_TRUE(entry.ChartIds.size() == 4 && entry.ClearInfo->Score > 0);
        EXPECT_TRUE(entry.Comment.empty() || said.insert(entry.Comment).second) << "twice: " << entry.Comment;
        EXPECT_NE(entry.StampId, 0) << "a visitor without a comment must leave a stamp";
        EXPECT_TRUE(std::ranges::any_of(likes, [&](const auto& like) {
            return like.TargetUser->Id == entry.Profile->Id && like.CreatedDateTime == entry.CreatedAt;
        })) << "each visit must also bring a like, because the home screen only counts likes";
    }
    EXPECT_GE(said.size(), 12u);
    EXPECT_EQ(News({FriendRequest}), 1) << "there must be only one friend request until it is answered";
}

TEST_F(ResidentVisitsTest, ResidentsVisitEachOtherEveryEvening)
{
    const auto visits = [this] {
        std::set<std::pair<std::int64_t, Date>> all;
        for (const Resident& host : Resident::All()) {
            _device.Call(IDJBoothService::GetUserClubAsync, host.UserId());
            for (const DJBoothScoreLog& entry : _device.Call(IDJBoothService::GetScoreLogAsync, host.UserId()).Logs)
                EXPECT_TRUE(all.emplace(entry.Profile->Id, entry.CreatedAt).second)
                    << "a resident must not visit two clubs at the same time";
        }
        return all;
    };
    const auto before = visits();
    Pass(TimeSpan::FromDays(1));
    const auto after = visits();
    const auto kept = std::ranges::count_if(before, [&](const auto& visit) { return after.contains(visit); });
    EXPECT_THAT(kept, AllOf(Ge(40), testing::Lt(std::ssize(before)))) << "only the oldest entries must be removed";
}

TEST_F(ResidentVisitsTest, FewGuestsHitEveryNoteOfASetList)
{
    constexpr int Evenings = 60;
    AsUser(1, [](Call& call) {
        for (int evening = 0; evening < Evenings; ++evening)
            Server::GuestBook(call).LetResidentSign(evening, call.Now());
    });
    const auto book = _device.Call(IDJBoothService::GetScoreLogAsync, 1).Logs;
    EXPECT_EQ(book.size(), Evenings);
    EXPECT_LT(std::ranges::count_if(book,
                                    [](const DJBoothScoreLog& entry) {
                                        return ClearRankExtensions::IsFullCombo(entry.ClearInfo->ClearRank);
                                    }),
              Evenings / 5);
}

TEST_F(ResidentVisitsTest, AfterALongAbsenceThePlayerSeesOnlyRecentVisits)
{
    News();
    Pass(TimeSpan::FromDays(300));
    const int news = News();
    EXPECT_THAT(news, AllOf(Ge(1), Le(4)));
    _device = DeviceOf(1);
    EXPECT_EQ(News(), news) << "a second device must get the same number of news";
}

TEST_F(ResidentVisitsTest, VisitsContinueWithoutRepeatsAfterTheClockIsCorrected)
{
    const auto visits = [this] {
        return std::ssize(_device.Call(IDJBoothService::GetScoreLogAsync, 1).Logs)
               + _device.Call(IHomeService::GetAllLikesAsync).LikeReceivedCount;
    };
    Home();
    Live(20);
    for (const Date date : {StartTime.AddDays(2000), StartTime}) {
        _server.Clock().SetDate(date);
        Home();
    }
    const auto before = visits();
    Live(20);
    EXPECT_EQ(visits(), before);
    Live(14);
    EXPECT_GT(visits(), before);
}

TEST_F(ResidentVisitsTest, ARejectedOrRemovedFriendSendsNoNewRequest)
{
    // Switches off the comments in the player's guest book, so that no resident can sign it. Then the player only meets
    // the two residents whom the loop chooses.
    _device.Call(IUserService::SetProfileConfigsAsync, {ProfileAccessType::DJBoothComment});
    for (const bool accepts : {false, true}) {
        SCOPED_TRACE(accepts);
        const std::int64_t other = Resident::All().at(accepts ? 1 : 0).UserId();
        if (accepts)
            _device.Call(IDJBoothService::GetUserClubAsync, other);
        else
            MeetInRoom(other);
        int requests = 0;
        Live(40, [&] {
            for (const std::int64_t asking : WhoAsks()) {
                ++requests;
                EXPECT_EQ(asking, other);
                if (accepts) {
                    _device.Call(IFriendService::SendFriendRequestAsync, other, true);
                    _device.Call(IFriendService::DeleteFriendAsync, other);
                } else {
                    _device.Call(IFriendService::CancelFriendRequestAsync, other);
                }
            }
        });
        EXPECT_EQ(requests, 1);
    }
    EXPECT_EQ(News({GuestBook}), 0) << "there must be no visits if the player does not allow comments";

    _device.Call(IUserService::SetProfileConfigsAsync, {});
    AsUser(1, [](Call& call) {
        for (const Resident& resident : Resident::AllWithAccounts(call))
            Friends::UpToDate(call).Set(resident.UserId(), FriendStatus::None);
    });
    const int before = News();
    Live(40);
    EXPECT_EQ(News(), before);
}

TEST_F(ResidentVisitsTest, NoFriendRequestsComeIfTheyAreForbiddenOrTheListIsFull)
{
    _device.Call(IUserService::SetProfileConfigsAsync, {ProfileAccessType::FriendRequestAvailable});
    Live(40);
    EXPECT_EQ(News({FriendRequest}), 0);
    _device.Call(IUserService::SetProfileConfigsAsync, {});
    AsUser(1, [](Call& call) {
        for (int other = 100; other < 120; ++other)
            Friends::UpToDate(call).Set(other, FriendStatus::Friend);
    });
    Live(40);
    EXPECT_EQ(News({FriendRequest}), 0);
}

TEST_F(ResidentVisitsTest, ResidentsAnswerAGiftedSongWithAnother)
{
    const MusicMaster* song =
        MusicMaster::FirstOrDefault([](const MusicMaster* each) { return Shared::Logic::CanBeGiven(each); });
    for (const bool isWished : {false, true}) {
        SCOPED_TRACE(isWished);
        const std::int64_t other = Resident::All().at(isWished ? 1 : 0).UserId();
        AsUser(1, [&](Call& call) {
            Resident::PrepareRecords(call);
            Ledger(call).GrantStock(MusicCategoryExtensions::GetPresentStockId(song->Category), 1);
        });
        _device.Call(IMusicService::SetMusicWishlistAsync, song->Id, isWished);
        _device.Call(IMusicService::PresentMusicAsync, {.TargetUserId = other, .MusicId = song->Id});

        std::vector<MusicPresent> presents;
        for (int day = 0; day < 40; ++day) {
            Pass(TimeSpan::FromDays(1));
            std::ranges::move(Home().MusicPresents, std::back_inserter(presents));
        }
        ASSERT_EQ(presents.size(), 1u);
        EXPECT_EQ(presents[0].SentUserProfile->Id, other);
        EXPECT_EQ(presents[0].MusicId == song->Id, isWished);
        EXPECT_TRUE(RecordOf(1)->Inventory.Musics.contains(presents[0].MusicId));
    }
}

TEST_F(ResidentVisitsTest, ResidentsGiveSongsEvenIfTheGameHasNoCommentsOrStamps)
{
    const_cast<GuestBookContent&>(ServerContent<GuestBookContent>()).Entries.clear();
    FillTable<StampMaster>({});
    const MusicMaster* song =
        MusicMaster::FirstOrDefault([](const MusicMaster* each) { return Shared::Logic::CanBeGiven(each); });
    AsUser(1, [&](Call& call) {
        MusicGifts(call).Send(1, {.TargetUserId = Resident::All().front().UserId(), .MusicId = song->Id});
    });
    std::size_t presents = 0;
    for (int day = 0; day < 20; ++day) {
        Pass(TimeSpan::FromDays(1));
        presents += Home().MusicPresents.size();
    }
    EXPECT_EQ(presents, 1u);
    EXPECT_THAT(_device.Call(IDJBoothService::GetScoreLogAsync, 1).Logs, testing::IsEmpty());
}

TEST_F(ResidentVisitsTest, ResidentsReturnAGiftOnlyOnceEvenIfThePlayerIsAway)
{
    const MusicMaster* song =
        MusicMaster::FirstOrDefault([](const MusicMaster* each) { return Shared::Logic::CanBeGiven(each); });
    // These players open the home screen once a week, and then get what residents have done on all evenings since. In
    // some weeks, residents return gifts on two evenings. The second evening must not bring another song, because each
    // player has given only one. Not every player has such a week, so the test needs many players.
    std::map<int, std::size_t> presents;
    for (int user = 2; user <= 30; ++user) {
        NewPlayer();
        presents[user] = 0;
        AsUser(user, [&](Call& call) {
            Player::Data->TutorialPhase = TutorialPhase::None;
            MusicGifts(call).Send(user, {.TargetUserId = Resident::All().front().UserId(), .MusicId = song->Id});
        });
    }
    for (int week = 0; week < 6; ++week) {
        for (auto& [user, count] : presents) {
            _device = DeviceOf(user);
            count += Home().MusicPresents.size();
        }
        Pass(TimeSpan::FromDays(7));
    }
    EXPECT_THAT(presents, testing::Each(testing::Pair(testing::_, 1)));
}

} // namespace
} // namespace Server
