#include "shared/services/DJBoothRecords.h"

#include "assets/testing/LocalResources.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "features/music/IMusicSalePopup.h"
#include "features/music/IMusicShopScreen.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/ModuleBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/scene/testing/StandIns.h"
#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using namespace SampleWorld;
using Shared::Services::DJBoothMedley;

namespace {

struct MusicShopStandIn : ModuleBase, IMusicShopScreen {
    using ModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::int64_t userId) override
    {
        shownUserId = userId;
        return {};
    }

    std::int64_t shownUserId = 0;
};

struct SongStallPopup : QZVPopupContentBase, IMusicSalePopup {
    using QZVPopupContentBase::ShowAsync;
    Task<> ShowAsync(const MusicMaster* music, std::function<void()> onBuy) override
    {
        shownMusicId = music->Id;
        buy = std::move(onBuy);
        return ShowAsync();
    }
    Stream<> OnSceneChanged() const override { return sceneChanged; }

    int shownMusicId = 0;
    std::function<void()> buy;
    Subject<> sceneChanged;
};

class DJBoothMedleyTest : public PopupTest {
protected:
    DJBoothMedleyTest()
    {
        StopClock();
        StartPlayer();
        FillTable<MusicMaster>({
            Running(MusicMaster{.Id = 2, .Category = MusicCategory::Original}),
            Running(MusicMaster{.Id = 3, .Category = MusicCategory::Cover}),
            Running(MusicMaster{.Id = 5, .Category = MusicCategory::Cover}),
            Ended(MusicMaster{.Id = 4, .Category = MusicCategory::Original}),
        });
    }

    Task<bool> CheckAsync(std::vector<int> musicIds)
    {
        return DJBoothMedley{.MusicIds = musicIds}.CheckOwnedMusicAsync(
            "遊玩", [this] { _told.push_back("bought"); }, [this] { _told.push_back("left"); });
    }

    std::vector<std::string> _told;
    LocalResources _resources{{{"music_jacket/music_jacket_0000003.jpg", LocalResources::Png(2, 2)},
                               {"music_jacket/music_jacket_0000005.jpg", LocalResources::Png(2, 2)}}};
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

TEST_F(DJBoothMedleyTest, OneMissingSongIsBoughtInItsOwnDialog)
{
    StandIns::Popup<SongStallPopup, QZVPopupContentBase, IMusicSalePopup>("MusicDetailPopup");
    const Task<bool> check = CheckAsync({2, 3});
    Press("購買");
    StepSeconds(1);
    const Ref<SongStallPopup> detail = FindFirst<SongStallPopup>();
    EXPECT_EQ(detail->shownMusicId, 3);
    detail->buy();
    detail->sceneChanged.Emit();
    EXPECT_THAT(_told, testing::ElementsAre("bought", "left"));

    EXPECT_TRUE(check.IsRunning());
    Await(detail->HideAsync());
    EXPECT_FALSE(Await(check));
}

TEST_F(DJBoothMedleyTest, SeveralAreBoughtInTheShop)
{
    StandIns::Screen<MusicShopStandIn>("MusicShop");
    Await(SceneManager::DebugStartAsync("MusicShop"));
    Player::Data->Profile->Id = 7;

    const Task<bool> check = CheckAsync({3, 5});
    Press("購買");
    EXPECT_FALSE(Await(check));
    Settle();
    EXPECT_EQ(SceneManager::CurrentScene().As<MusicShopStandIn>()->shownUserId, 7);
    EXPECT_THAT(_told, testing::ElementsAre("left"));
}

} // namespace
