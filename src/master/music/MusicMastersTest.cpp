#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/testing/FillTable.h"
#include "shared/logic/LiveCalculator.h"
#include "shared/testing/SampleWorld.h"

using namespace SampleWorld;
using enum ChartSectionType;
using testing::ElementsAre;
using testing::Field;

namespace {

TEST(MusicMasterTest, CreditsNameEachPersonOnce)
{
    const auto credits = [](const char* lyrist, const char* composer, const char* arranger) {
        return MusicMaster{.Lyrist = lyrist, .Composer = composer, .Arranger = arranger}.GetAuthors(" / ");
    };
    EXPECT_EQ(credits("X", "X", "Y"), "作詞・作曲：X / 編曲：Y");
    EXPECT_EQ(credits("Y", "X", "Y"), "作詞・編曲：Y / 作曲：X");
    EXPECT_EQ(credits("", "Z", ""), "作曲：Z");
    EXPECT_EQ(credits("", "", ""), "");

    FillTable<UnitMaster>({{.Id = 1, .Name = "Tide"}});
    EXPECT_EQ(MusicMaster{.UnitPrimaryKey = 1}.UnitName(), "Tide");
    EXPECT_EQ(MusicMaster{.SpecialUnitName = "Guests"}.UnitName(), "Guests");
}

TEST(MusicMasterTest, AnUnavailableSongHidesItsNameAndJacket)
{
    const MusicMaster song = Running(MusicMaster{.Id = 42, .Name = "Rain"});
    EXPECT_EQ(song.MusicFileName(), "music/music_0000042");
    EXPECT_EQ(song.MoviePath(), "plain/movie/ondemand/music_0000042.usm");

    StopClock(song.StartDate.AddSeconds(-1));
    EXPECT_EQ(song.GetNameOrHiddenString(), "？？？？？？？？");
    EXPECT_EQ(song.JacketPath(false), "music_jacket/music_jacket_expired.jpg");
    EXPECT_EQ(song.JacketPath(true), "music_jacket/music_jacket_hidden.jpg");

    StopClock(song.EndDate);
    EXPECT_EQ(song.GetNameOrHiddenString(), "Rain");
    EXPECT_EQ(song.JacketPath(false), "music_jacket/music_jacket_0000042.jpg");

    StopClock(song.EndDate.AddSeconds(1));
    EXPECT_EQ(song.JacketPath(true), "music_jacket/music_jacket_expired.jpg");
}

TEST(MusicMasterTest, ASongNeedsAChartAndAnExcerptToBePartOfAMedley)
{
    FillTable<ChartMaster>(
        {{.Id = 1, .MusicPrimaryKey = 404}, {.Id = 2, .MusicPrimaryKey = 1}, {.Id = 3, .MusicPrimaryKey = 2}});
    FillTable<MusicMixMaster>({{.MusicPrimaryKey = 2, .Section = Begin}, {.MusicPrimaryKey = 3, .Section = Begin}});

    EXPECT_TRUE(MusicMaster{.Id = 1}.IsValid(Middle));
    EXPECT_TRUE(MusicMaster{.Id = 2}.IsValid(Begin));
    EXPECT_FALSE(MusicMaster{.Id = 2}.IsValid(Middle));
    EXPECT_FALSE(MusicMaster{.Id = 3}.IsValid(Begin));
}

class MusicUnlockInfoTest : public testing::Test {
protected:
    MusicUnlockInfoTest()
    {
        StopClock();
        FillTable<RewardMaster>({{.Id = 1, .Category = RewardCategory::Music, .RewardId = 42},
                                 {.Id = 2, .Category = RewardCategory::Movie, .RewardId = 42}});
        FillTable<UnitEpisodeMaster>({{.Id = 7}, {.Id = 8}});
        FillTable<QuestMapMaster>({Ended(QuestMapMaster{.Id = 1}), Running(QuestMapMaster{.Id = 2})});
    }

    const MusicMaster _song{.Id = 42};
};

TEST_F(MusicUnlockInfoTest, AUnitsChapterCanUnlockTheSong)
{
    FillTable<EpisodeMaster>({
        Running(EpisodeMaster{.Category = EpisodeCategory::Event, .Id = 7, .RewardsPrimaryKey = {1}}),
        Running(EpisodeMaster{.Category = EpisodeCategory::Unit, .Id = 7, .RewardsPrimaryKey = {2, 404}}),
        Running(EpisodeMaster{.Category = EpisodeCategory::Unit, .Id = 8, .RewardsPrimaryKey = {2, 1}}),
    });
    FillTable<QuestBlockMaster>({{.MapPrimaryKey = 2, .FirstRewardsPrimaryKey = {1}}});
    EXPECT_EQ(_song.UpdateUnlockInfo().Chapter, UnitEpisodeMaster::Get(8));

    FillTable<EpisodeMaster>({});
    EXPECT_NE(_song.UpdateUnlockInfo().Chapter, nullptr);
    StopClock(Now.AddDays(10));
    EXPECT_EQ(_song.UpdateUnlockInfo().Chapter, nullptr);
    EXPECT_TRUE(_song.HasUnlockInfo());
}

TEST_F(MusicUnlockInfoTest, OnlyARunningQuestMapCanUnlockTheSong)
{
    FillTable<QuestBlockMaster>({
        {.Id = 1, .MapPrimaryKey = 1, .FirstRewardsPrimaryKey = {1}},
        {.Id = 2, .MapPrimaryKey = 404, .FirstRewardsPrimaryKey = {1}},
        {.Id = 3, .MapPrimaryKey = 2, .LoopRewardsPrimaryKey = {1}},
    });
    const MusicMaster askedLater = _song;
    EXPECT_FALSE(_song.HasUnlockInfo());

    EditTable<QuestBlockMaster>([](auto& blocks) { blocks[2].FirstRewardsPrimaryKey = {1}; });
    EXPECT_FALSE(_song.HasUnlockInfo());
    EXPECT_EQ(askedLater.UpdateUnlockInfo().Map, QuestMapMaster::Get(2));
    StopClock(Now.AddDays(11));
    EXPECT_FALSE(askedLater.HasUnlockInfo());
}

TEST_F(MusicUnlockInfoTest, ASongCanBeUnlockedByAQuestMapOnceTheMapHasStarted)
{
    const Date start = Now.AddDays(20);
    FillTable<QuestMapMaster>({{.Id = 1, .StartDate = start.AddDays(5), .EndDate = start.AddDays(30)},
                               {.Id = 2, .StartDate = start, .EndDate = start.AddDays(30)}});
    FillTable<QuestBlockMaster>({{.Id = 1, .MapPrimaryKey = 1, .FirstRewardsPrimaryKey = {1}},
                                 {.Id = 2, .MapPrimaryKey = 2, .FirstRewardsPrimaryKey = {1}}});
    EXPECT_FALSE(_song.HasUnlockInfo());
    StopClock(start);
    EXPECT_EQ(_song.UpdateUnlockInfo().Map, QuestMapMaster::Get(2));
}

TEST(ChartMasterTest, AFractionOfALevelShowsAsAPlus)
{
    for (const auto [level, text] : {std::pair{12.0f, "12"}, {12.5f, "12+"}, {0.5f, "0+"}})
        EXPECT_EQ(ChartMaster{.Level = level}.LevelText(), text);
    EXPECT_EQ((ChartMaster{.Level = 3, .OverrideLevel = "?"}.LockedText()), "通關[HARD] 或是\n通關等級?以上的歌曲");
}

TEST(ChartMasterTest, AChartIsValidOnlyIfTheTablesHaveItsNoteCount)
{
    using enum ChartDifficulty;
    FillTable<ChartMaster>({
        {.Id = 1, .MusicPrimaryKey = 404, .Difficulty = Hard},
        {.Id = 2, .MusicPrimaryKey = 42, .Difficulty = Easy},
        {.Id = 3, .MusicPrimaryKey = 42, .Difficulty = Hard},
    });
    FillTable<ChartNoteCountMaster>({{.ChartId = 3, .Section = End}});

    EXPECT_EQ(ChartMaster::Get(42, Hard), ChartMaster::Get(3));
    EXPECT_EQ(ChartMaster::Get(42, Expert), nullptr);
    EXPECT_TRUE(ChartMaster::Get(3)->IsValid());
    EXPECT_FALSE(ChartMaster::Get(2)->IsValid());
}

TEST(ChartMasterTest, GoalsReachedInALiveAreMarkedAsNew)
{
    using enum AchieveState;
    using enum ChartAchieveType;
    FillTable<ChartNoteCountMaster>({{.ChartId = 1, .Count = 345}});
    FillTable<ChartAchieveMaster>({
        {.Id = 5, .Type = Score, .Value = static_cast<int>(ScoreRank::S)},
        {.Id = 5, .Type = Score, .Value = static_cast<int>(ScoreRank::SS)},
        {.Id = 6, .Type = Combo, .Value = 50},
        {.Id = 5, .Type = Combo, .Value = 100},
        {.Id = 5, .Type = ClearCount, .Value = 3},
    });
    const ChartMaster chart{.Id = 1, .Difficulty = ChartDifficulty::Hard, .Level = 10, .AchieveId = 5};
    const int targetScore = Shared::Logic::LiveCalculator::GetTargetScore({&chart});
    const Shared::Objects::ClearInfo before{.Score = targetScore - 1, .MaxCombo = 344, .ClearCount = 3};
    const Shared::Objects::ClearInfo after{.Score = targetScore, .MaxCombo = 345, .ClearCount = 4};
    const auto is = [](AchieveState state) { return Field(&AchieveInfo::State, state); };

    EXPECT_THAT(chart.GetAchieves(&before, &after),
                ElementsAre(is(JustComplete), is(None), is(JustComplete), is(Completed)));
    EXPECT_THAT(chart.GetAchieves(nullptr, &before), ElementsAre(is(None), is(None), is(None), is(JustComplete)));
    EXPECT_EQ(chart.GetAchieves(nullptr, nullptr).at(2).TargetValue, 345);
}

TEST(MusicMixMasterTest, AnExcerptNearTheStartOfASongHasAShorterFadeIn)
{
    const MusicMixMaster late{.StartTime = 30, .StartTimeBpm = 120, .EndTimeBpm = 60},
        early{.StartTime = 1.5f, .StartTimeBpm = 120};
    EXPECT_EQ(late.FadeStartTime(), 26);
    EXPECT_EQ(late.FadeInTime(), 28);
    EXPECT_EQ(late.EndDiffTimeByBeats(3), 3);
    EXPECT_EQ(early.FadeLength(), 1.5f);
    EXPECT_EQ(early.FadeStartTime(), 0);

    const MusicMaster song{.Id = 42, .MusicBpm = 140};
    const MusicMixMaster whole = MusicMixMaster::Create(&song, 95);
    EXPECT_EQ(whole.PrimaryKey(), std::tuple(42, Full));
    EXPECT_EQ(std::tuple(whole.StartTime, whole.EndTime, whole.StartTimeBpm, whole.EndTimeBpm),
              std::tuple(0, 95, 140, 140));
}

TEST(MusicMixMasterTest, ASongsExcerptDependsOnItsMedleyPosition)
{
    FillTable<MusicMaster>({{.Id = 1}, {.Id = 2}, {.Id = 3}});
    FillTable<MusicMixMaster>({
        {.MusicPrimaryKey = 1, .Section = Begin},
        {.MusicPrimaryKey = 1, .Section = Middle},
        {.MusicPrimaryKey = 1, .Section = End},
        {.MusicPrimaryKey = 2, .Section = Middle},
    });
    FillTable<HiddenMusicMixMaster>({{.Id = 9, .TriggerMusicIds = {3, 2, 1}}, {.Id = 10, .TriggerMusicIds = {3, 3}}});
    FillTable<HiddenMusicMixDetailMaster>({
        {.MixPrimaryKey = 9, .Order = 2, .StartTime = 30},
        {.MixPrimaryKey = 9, .Order = 1, .StartTime = 20},
        {.MixPrimaryKey = 9, .Order = 0, .StartTime = 10},
    });
    const auto mix = [](std::vector<int> ids) {
        std::vector<const MusicMaster*> songs;
        for (const int id : ids)
            songs.push_back(MusicMaster::Get(id));
        std::string text;
        for (const auto& stretch : MusicMixMaster::CreateMixListWithHidden(songs))
            text += stretch ? fmt::format("{}{}@{} ", stretch->MusicPrimaryKey, EnumName(stretch->Section),
                                          stretch->StartTime)
                            : "- ";
        return text;
    };

    EXPECT_EQ(mix({1}), "1End@0 ");
    EXPECT_EQ(mix({1, 1, 1}), "1Begin@0 1Middle@0 1End@0 ");
    EXPECT_EQ(mix({2, 3, 2}), "2Middle@0 - 2Middle@0 ");
    EXPECT_EQ(mix({3, 2}), "- 2Middle@0 ");
    EXPECT_EQ(mix({3, 2, 1}), "3Begin@10 2Middle@20 1End@30 ");
    EXPECT_THROW(mix({3, 3}), MasterNotFoundError);
}

TEST(DJSimulatorSetlistMasterTest, SongsAreListedInPlayingOrder)
{
    using Song = DJSimulatorSetlistMusicMaster;
    FillTable<Song>(
        {{.SetlistPrimaryKey = 1, .Order = 2}, {.SetlistPrimaryKey = 404}, {.SetlistPrimaryKey = 1, .Order = 1}});
    EXPECT_THAT(DJSimulatorSetlistMaster{.Id = 1}.GetMusics(), ElementsAre(Song::Get({1, 1}), Song::Get({1, 2})));
}

} // namespace
