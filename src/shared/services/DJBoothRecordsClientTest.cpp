#include "shared/services/DJBoothRecords.h"

#include "assets/testing/LocalResources.h"
#include "framework/popup/testing/PopupTest.h"
#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using namespace SampleWorld;
using Shared::Services::DJBoothMedley;

namespace {

class DJBoothMedleyTest : public PopupTest {
protected:
    DJBoothMedleyTest()
    {
        StopClock();
        StartPlayer();
        FillTable<MusicMaster>({
            Running(MusicMaster{.Id = 2, .Category = MusicCategory::Original}),
            Running(MusicMaster{.Id = 3, .Category = MusicCategory::Cover}),
            Ended(MusicMaster{.Id = 4, .Category = MusicCategory::Original}),
        });
    }

    static Task<bool> CheckAsync(std::vector<int> musicIds)
    {
        return DJBoothMedley{.MusicIds = musicIds}.CheckOwnedMusicAsync("遊玩");
    }

    LocalResources _resources{{{"music_jacket/music_jacket_0000003.jpg", LocalResources::Png(2, 2)}}};
};

TEST_F(DJBoothMedleyTest, AnswersWithoutAskingUnlessSongsAreMissing)
{
    EXPECT_TRUE(Await(CheckAsync({2, 2})));
    EXPECT_FALSE(Await(CheckAsync({3, 4})));
    EXPECT_FALSE(Await(CheckAsync({2, 0})));
}

TEST_F(DJBoothMedleyTest, ShowsTheMissingSongsAndSaysNo)
{
    const Task<bool> check = CheckAsync({2, 3});
    StepSeconds(1);
    EXPECT_TRUE(Shows("因包含未所持的樂曲所以無法遊玩。"));
    EXPECT_TRUE(check.IsRunning());
    Press("取消");
    EXPECT_FALSE(Await(check));
}

} // namespace
