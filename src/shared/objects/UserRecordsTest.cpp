#include "master/club/ClubItemMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/testing/FillTable.h"
#include "shared/objects/Reward.h"
#include "shared/objects/Tutorial.h"
#include "shared/objects/Voltage.h"
#include "shared/testing/SampleWorld.h"

using namespace Shared::Objects;

namespace {

TEST(Voltage, OnePointRecoversPerHourUpToTen)
{
    SampleWorld::StopClock();
    const struct {
        int Stored, MinutesAgo, Current, MinutesToFull;
    } cases[]{
        {7, 179, 9, 1},  {7, 180, 10, 0},  {7, 6000, 10, 0}, {12, 600, 12, 0},
        {5, -6, 5, 300}, {0, -90, 0, 600}, {10, -6, 10, 0},
    };
    for (const auto& [stored, minutesAgo, current, minutesToFull] : cases) {
        const Voltage voltage{SampleWorld::Now.AddMinutes(-minutesAgo), stored};
        EXPECT_EQ(voltage.GetCurrentValue(), current) << stored << " before " << minutesAgo;
        EXPECT_EQ(voltage.GetMaxRecoveryTime().TotalMinutes(), minutesToFull) << stored << " before " << minutesAgo;
    }
}

TEST(Reward, IsNamedFromTheTableOfItsCategory)
{
    SampleWorld::FillCardTables();
    FillTable<StockMaster>({{.Id = 1, .Name = "Diamond"}, {.Id = 2, .Name = "Paid"}});
    FillTable<ClubItemSpotMaster>({{.Id = 22, .Name = "Left DiskLL"}});
    FillTable<ClubItemMaster>({{.Id = 1, .Name = "Deck", .SpotPrimaryKey = 22}});
    FillTable<MusicMaster>({{.Id = 1, .Name = "Song"}});
    FillTable<StampMaster>({{.Id = 1, .Name = "Wave"}});
    FillTable<HonorMaster>({{.Id = 1, .Name = "Hero"}});
    FillTable<EpisodeMaster>({{.Category = EpisodeCategory::Unit, .Id = 1, .Title = "Unit"},
                              {.Category = EpisodeCategory::Map, .Id = 1, .Title = "Town"}});

    using enum RewardCategory;
    const std::pair<Reward, const char*> cases[]{
        {{Stock, 1, 1}, "Diamond"},
        {{Stock, 1, 3, true}, "免費鑽石x3"},
        {{Stock, 2, 2, true}, "Paidx2"},
        {{Card, 3}, "[Low Tide]Ann Lin"},
        {{DuplicateCard, 3}, "[Low Tide]Ann的記憶體"},
        {{ClubItem, 1}, "[Left Disk]Deck"},
        {{Movie, 1}, "Song"},
        {{Stamp, 1}, "Wave"},
        {{Honor, 1}, "稱號　Hero"},
        {{Episode, 1, 1, false, EpisodeCategory::Map}, "Town"},
        {{RewardCategory{42}, 1}, "神秘報酬"},
        {{Stock, 99, 2}, "神秘報酬"},
    };
    for (const auto& [reward, name] : cases)
        EXPECT_EQ(reward.NameAndNum(), name);
    EXPECT_ANY_THROW((Reward{Stock, 99}.Name()));
}

TEST(Episode, TheScriptNameContainsCategoryAndId)
{
    EXPECT_EQ((Episode{EpisodeCategory::Card, 12}.ScenarioResourceName()), "sce_3000000012");
}

TEST(TutorialPhase, AFinishedTutorialNeverRestarts)
{
    using enum TutorialPhase;
    const struct {
        TutorialPhase Current, Offered, Result;
    } cases[]{
        {FinishLive, FinishGacha, FinishGacha},
        {FinishGacha, FinishLive, FinishGacha},
        {FinishGacha, None, None},
        {None, Start, None},
    };
    for (const auto& [current, offered, result] : cases) {
        EXPECT_EQ(TutorialPhaseExtensions::Update(current, offered), result);
        EXPECT_EQ(TutorialPhaseExtensions::IsNeedUpdate(current, offered), result != current);
    }
    EXPECT_FALSE(TutorialPhaseExtensions::IsMainTutorialEnded(FinishGacha));
    for (const TutorialPhase phase : {FinishBeginning, StartClub, None})
        EXPECT_TRUE(TutorialPhaseExtensions::IsMainTutorialEnded(phase));
}

} // namespace
