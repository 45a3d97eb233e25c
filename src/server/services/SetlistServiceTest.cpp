#include "server/players/DJBooth.h"
#include "server/players/Passes.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"
#include "shared/api/ILiveService.h"
#include "shared/consts/Consts.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;
using testing::ElementsAre;

const std::vector<int> Songs{110001, 120001, 130001, 140001};

class SetlistServiceTest : public OnePlayerTest {
protected:
    std::vector<DJBoothMedley> Setlists() { return _device.Call(IDJBoothService::GetUserClubAsync, 1).Medleys; }
};

TEST_F(SetlistServiceTest, ANewBoothOffersVisitorsOneSetListThatCanBePlayed)
{
    const auto setlists = Setlists();
    ASSERT_EQ(setlists.size(), 5u);
    EXPECT_EQ(std::ranges::count_if(setlists, &DJBoothMedley::IsActive), 1);
    AsUser(1, [&](Call&) {
        EXPECT_TRUE(setlists[0].IsActive && setlists[0].IsValidMedley());
        EXPECT_TRUE(std::ranges::all_of(setlists[0].GetMusics(), Player::IsOwnedMusic));
    });
}

TEST_F(SetlistServiceTest, ExtraSetListsRequireTheLivePass)
{
    AsUser(1, [](Call& call) { Passes::Extend(call, Shared::Consts::PurchaseConsts::LivePassId, 30); });
    EXPECT_EQ(Setlists().size(), 10u);
    _device.Call(IDJBoothService::SetMedleyMusicAsync, 10, Songs);
    EXPECT_THAT(_device.Call(IDJBoothService::SetMedleyActiveAndGetListAsync, 10, true), ElementsAre(1, 10));
    EXPECT_THAT(_device.Call(IDJBoothService::SetMedleyActiveAndGetListAsync, 1, false), ElementsAre(10));

    Pass(TimeSpan::FromDays(31));
    const auto without = Setlists();
    EXPECT_EQ(without.size(), 5u);
    EXPECT_TRUE(without[0].IsActive) << "one set list must always be open";
    EXPECT_EQ(_device.StatusOf(IDJBoothService::SetMedleyTitleAsync, 10, std::string("a")), BadRequest);

    AsUser(1, [](Call& call) { Passes::Extend(call, Shared::Consts::PurchaseConsts::LivePassId, 30); });
    EXPECT_EQ(Setlists().at(9).MusicIds, Songs);
}

TEST_F(SetlistServiceTest, TheServerRefusesInvalidSetListChanges)
{
    const auto before = Setlists();
    const std::pair<std::pair<int, std::vector<int>>, const char*> refusedSongs[] = {
        {{99, Songs}, "unknown list"},
        {{2, {110001, 120001, 130001}}, "three songs"},
        {{2, {110001, 120001, 130001, 0}}, "a gap"},
        {{2, {110001, 120001, 130001, 1}}, "the lesson"},
        {{1, {0, 0, 0, 0}}, "an open list cleared"},
    };
    for (const auto& [change, why] : refusedSongs)
        EXPECT_EQ(_device.StatusOf(IDJBoothService::SetMedleyMusicAsync, change.first, change.second), BadRequest)
            << why;
    const std::vector<int> withUnknownSong{110001, 120001, 130001, 5};
    EXPECT_EQ(_device.StatusOf(IDJBoothService::SetMedleyMusicAsync, 2, withUnknownSong), TermsNotValid);
    EXPECT_EQ(_device.StatusOf(IDJBoothService::SetMedleyTitleAsync, 2, std::string(16, 'a')), StringLengthNotCorrect);
    EXPECT_EQ(_device.StatusOf(IDJBoothService::SetMedleyActiveAndGetListAsync, 2, true), ConditionNotSatisfied);
    EXPECT_EQ(_device.StatusOf(IDJBoothService::SetMedleyActiveAndGetListAsync, 1, false), ConditionNotSatisfied);
    EXPECT_EQ(_device.StatusOf(IDJBoothService::SwapSetlistAsync, 1, 99), BadRequest);
    EXPECT_TRUE(DeepEquals(before, Setlists()));
}

TEST_F(SetlistServiceTest, AMovedSetListKeepsItsId)
{
    for (const int id : {2, 3, 4})
        _device.Call(IDJBoothService::SetMedleyMusicAsync, id, Songs);
    _device.Call(IDJBoothService::SetMedleyTitleAsync, 3, "回家的路");
    _device.Call(IDJBoothService::SwapSetlistAsync, 1, 3);
    EXPECT_EQ(Setlists()[0].SetlistId, 3);
    EXPECT_EQ(Setlists()[0].Title, "回家的路");

    _device.Call(IDJBoothService::SetMedleyActiveAndGetListAsync, 2, true);
    EXPECT_THAT(_device.Call(IDJBoothService::SetMedleyActiveAndGetListAsync, 3, true), ElementsAre(3, 2, 1));
    EXPECT_EQ(_device.StatusOf(IDJBoothService::SetMedleyActiveAndGetListAsync, 4, true), LimitExceed);
    EXPECT_THAT(_device.Call(IDJBoothService::SetMedleyActiveAndGetListAsync, 1, false), ElementsAre(3, 2));
}

TEST_F(SetlistServiceTest, AVisitorPlaysAnOpenSetListWithoutOwningItsSongs)
{
    constexpr int GivenByAnEpisode = 170001;
    TestDevice visitor = NewPlayer();
    _device.Call(IDJBoothService::SetMedleyMusicAsync, 1, {GivenByAnEpisode, 120001, 130001, 140001});
    LiveStartRequest request{.ChartIds = {1700011, 1200011, 1300011, 1400011}, .DeckId = 1};
    EXPECT_EQ(visitor.StatusOf(ILiveService::StartSoloLiveAsync, request), ConditionNotSatisfied);
    request.DJBoothData = {.UserIdx = 1, .Title = "今晚"};
    EXPECT_EQ(_device.StatusOf(ILiveService::StartSoloLiveAsync, request), ConditionNotSatisfied);
    EXPECT_GT(visitor.Call(ILiveService::StartSoloLiveAsync, request).PlayIdx, 0);

    std::ranges::reverse(request.ChartIds);
    EXPECT_EQ(visitor.StatusOf(ILiveService::StartSoloLiveAsync, request), ConditionNotSatisfied);
}

TEST_F(SetlistServiceTest, VisitorsCanPlaySetListsWhoseTitleWasForbiddenLater)
{
    TestDevice visitor = NewPlayer();
    LiveStartRequest request{.ChartIds = {1100011}, .DeckId = 1};
    request.DJBoothData = {.UserIdx = 1, .Title = "admin"};
    EXPECT_EQ(visitor.StatusOf(ILiveService::StartSoloLiveAsync, request), StringNGWordIncluded);
    AsUser(1, [](Call& call) { call.Record<DJBooth>().Setlists.at(0).Title = "admin"; });
    EXPECT_GT(visitor.Call(ILiveService::StartSoloLiveAsync, request).PlayIdx, 0);
}

} // namespace
} // namespace Server
