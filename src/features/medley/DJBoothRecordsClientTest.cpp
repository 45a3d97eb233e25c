#include "shared/services/DJBoothRecords.h"

#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/testing/SampleWorld.h"

using namespace SampleWorld;
using Shared::Services::DJBoothMedley;

namespace {

class DJBoothMedleyTest : public ScreenTest {
protected:
    DJBoothMedleyTest()
    {
        Open("Home");
        StopClock();
        FillTable<MusicMaster>({
            Running(MusicMaster{.Id = 2, .Category = MusicCategory::Original}),
            Running(MusicMaster{.Id = 3, .Name = "潮汐", .Category = MusicCategory::Cover, .UnitPrimaryKey = 1}),
            Running(MusicMaster{.Id = 5, .Category = MusicCategory::Cover, .UnitPrimaryKey = 1}),
            Ended(MusicMaster{.Id = 4, .Category = MusicCategory::Original}),
        });
    }

    Task<bool> CheckAsync(std::vector<int> musicIds)
    {
        return DJBoothMedley{.MusicIds = musicIds}.CheckOwnedMusicAsync(
            "遊玩", [this] { _told.push_back("bought"); }, [this] { _told.push_back("left"); });
    }

    std::vector<std::string> _told;
};

TEST_F(DJBoothMedleyTest, ASetListPlaysAtOnceIfAllItsSongsAreOwnedAndAvailable)
{
    EXPECT_TRUE(Await(CheckAsync({2, 2})));
    EXPECT_FALSE(Await(CheckAsync({3, 4})));
    EXPECT_FALSE(Await(CheckAsync({2, 0})));
}

TEST_F(DJBoothMedleyTest, MissingSongsPreventPlaying)
{
    const Task<bool> check = CheckAsync({2, 3});
    StepSeconds(1);
    EXPECT_TRUE(Shows("包含未持有的樂曲，所以無法遊玩。"));
    EXPECT_TRUE(check.IsRunning());
    Press("取消");
    EXPECT_FALSE(Await(check));
}

TEST_F(DJBoothMedleyTest, ASingleMissingSongCanBeBoughtDirectly)
{
    const Task<bool> check = CheckAsync({2, 3});
    Press("購買");
    AwaitText("贈送禮物");
    EXPECT_TRUE(check.IsRunning());
    Press("關閉");
    EXPECT_FALSE(Await(check));
}

TEST_F(DJBoothMedleyTest, AMissingSongIsListedOnceEvenIfTheSetListRepeatsIt)
{
    const Task<bool> check = CheckAsync({3, 2, 3, 3});
    AwaitText("包含未持有的樂曲，所以無法遊玩。");
    EXPECT_THAT(TextsOf("missingSongs"), testing::ElementsAre("潮汐", "可於樂曲商店購買"));
    Press("購買");
    AwaitText("贈送禮物");
}

TEST_F(DJBoothMedleyTest, SeveralMissingSongsLeadToTheSongShop)
{
    const Task<bool> check = CheckAsync({3, 5});
    Press("購買");
    EXPECT_FALSE(Await(check));
    AwaitScreen("MusicShop");
    EXPECT_THAT(_told, testing::ElementsAre("left"));
}

} // namespace
