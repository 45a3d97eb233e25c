#include "server/testing/OnePlayerTest.h"
#include "shared/api/IDJBoothService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IUserService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum HomeNotificationType;
using testing::AllOf;
using testing::Ge;
using testing::Le;

class NeighboursTest : public OnePlayerTest {
protected:
    NeighboursTest() { _server.RunCommand("tutorial 1 None"); }

    HomeDataResponse Home() { return _device.Call(IHomeService::GetHomeDataAsync, {}); }

    int News(const std::set<HomeNotificationType>& types = {GuestBook})
    {
        int count = 0;
        for (const auto& [type, marks] : Home().Notifications)
            count += types.contains(type) ? marks : 0;
        return count;
    }

    // Comes home on each of these days.
    void Live(int days, const std::function<void()>& atHome = [] {})
    {
        for (int day = 0; day < days; ++day) {
            Pass(TimeSpan::FromDays(1));
            Home();
            atHome();
        }
    }
};

TEST_F(NeighboursTest, NobodyComesOnTheFirstEvening)
{
    // Many evenings are quiet anyway, so each is the first one of somebody else.
    for (int user = 2; user <= 15; ++user) {
        _device = NewPlayer();
        _server.RunCommand(fmt::format("tutorial {} None", user));
        News();
        Pass(TimeSpan::FromHours(17));
        EXPECT_EQ(News(), 0);
        Pass(TimeSpan::FromHours(7));
    }
}

TEST_F(NeighboursTest, TheyComeNowAndThen)
{
    News();
    for (int week = 0, before = 0; week < 8; ++week) {
        Live(7);
        const int news = News();
        EXPECT_LE(news - std::exchange(before, news), 4);
    }
    const auto book = _device.Call(IDJBoothService::GetScoreLogAsync, 1).Logs;
    EXPECT_GE(book.size(), 9u);
    for (const DJBoothScoreLog& entry : book)
        EXPECT_TRUE(entry.ChartIds.size() == 4 && entry.ClearInfo->Score > 0 && !entry.Comment.empty());
}

TEST_F(NeighboursTest, OfALongAbsenceOnlyTheLastWeekIsTold)
{
    News();
    Pass(TimeSpan::FromDays(300));
    const int news = News();
    EXPECT_THAT(news, AllOf(Ge(1), Le(4)));
    _device = DeviceOf(1);
    EXPECT_EQ(News(), news) << "on a second device";
}

TEST_F(NeighboursTest, AfterAWrongClockTheyGoOnAndNoEveningCountsTwice)
{
    const auto entries = [this] { return _device.Call(IDJBoothService::GetScoreLogAsync, 1).Logs.size(); };
    Home();
    Live(20);
    for (const Date date : {StartTime.AddDays(2000), StartTime}) {
        _server.Clock().SetDate(date);
        Home();
    }
    const std::size_t before = entries();
    Live(20);
    EXPECT_EQ(entries(), before);
    Live(14);
    EXPECT_GT(entries(), before);
}

TEST_F(NeighboursTest, WhoWantsNoCommentsGetsNone)
{
    _device.Call(IUserService::SetProfileConfigsAsync, {ProfileAccessType::DJBoothComment});
    Live(28);
    EXPECT_EQ(News(), 0);
}

} // namespace
} // namespace Server
