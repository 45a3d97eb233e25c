#include "engine/testing/EngineTest.h"
#include "features/events/IEventTopScreen.h"
#include "features/gacha/GachaSaveData.h"
#include "framework/scene/ModuleBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/scene/testing/StandIns.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/music/MusicMaster.h"
#include "master/testing/FillTable.h"

namespace {

// Stands in the scene that a row opens, and notes what it is asked to show.
struct NotingScreen : ModuleBase, IEventTopScreen {
    Task<> InitializeAsync(const EventMaster* event) override { return Note(event->Name); }
    using ModuleBase::InitializeAsync;

    Task<> Note(std::string text)
    {
        shown = std::move(text);
        return {};
    }

    std::string shown;
};

struct FormerScreen : ModuleBase {};

class RowScreensTest : public EngineTest {
protected:
    RowScreensTest() { FillTable<RewardMaster>({{.Id = 1, .Category = RewardCategory::Music, .RewardId = 42}}); }

    static std::string ShownBy(const char* sceneName, const std::function<void()>& open)
    {
        StandIns::Screen<FormerScreen>("Former");
        Await(SceneManager::DebugStartAsync("Former"));

        StandIns::Screen<NotingScreen>(sceneName);
        open();
        StepUntil([&] { return SceneManager::CurrentSceneName() == sceneName; });
        return SceneManager::CurrentScene().As<NotingScreen>()->shown;
    }

    const MusicMaster _song{.Id = 42};
};

TEST_F(RowScreensTest, ASongsHintNamesTheStoryThatGivesIt)
{
    FillTable<UnitMaster>({{.Id = 5, .Name = "Tide"}});
    FillTable<EpisodeMaster>({{.Category = EpisodeCategory::Unit, .Id = 7, .RewardsPrimaryKey = {1}}});
    FillTable<UnitEpisodeMaster>({{.Id = 7, .Season = 2, .UnitPrimaryKey = 5, .ChapterNumber = 3}});

    EXPECT_EQ(_song.GetUnlockInfo().first, "Tide\n第3話閱讀");
    EXPECT_EQ(MusicMaster{.Id = 43}.GetUnlockInfo().second, nullptr);
}

TEST_F(RowScreensTest, AnEventOpensItsTop)
{
    const EventMaster event{.Name = "Lanterns"};
    EXPECT_EQ(ShownBy("EventTop", [&] { event.LoadTopSceneAsync().Forget(); }), "Lanterns");
}

TEST_F(RowScreensTest, AGachaIsNewUntilItHasBeenLookedAt)
{
    FillTable<GachaMaster>({{.Id = 1, .EndDate = Date::Max()}});
    GachaSaveData{.CheckedGachaIDs = {1}}.Save();
    EXPECT_FALSE(GachaMaster{.Id = 1}.IsNew());
    EXPECT_TRUE(GachaMaster{.Id = 2}.IsNew());
}

} // namespace
