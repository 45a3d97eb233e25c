#include "live/rules/LiveModel.h"
#include "features/quests/QuestLive.h"

#include "engine/text/Markup.h"
#include "features/options/AssistOption.h"
#include "live/rules/FeverPlan.h"
#include "live/rules/LiveConfig.h"
#include "live/start/LiveStartInfo.h"
#include "master/cards/CardMaster.h"
#include "master/cards/SkillMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/quests/QuestMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/LoggedInTest.h"
#include "shared/logic/LiveCalculator.h"

namespace {

using enum Evaluation;
using Shared::Logic::LiveCalculator;
using Shared::Objects::Card;
using testing::ElementsAre;

class LiveModelTest : public LoggedInTest {
protected:
    // Sets up a live with a deck power of 100,000 and a chart of level 10 with 500 notes. A perfect hit is then worth
    // 630 points.
    LiveModelTest()
    {
        CountNotes(500);
        _info.Charts = {std::make_shared<ChartModel>(&_chart)};
        _info.Kind = std::make_shared<QuestLive>(&_block);
    }

    static void CountNotes(int count) { FillTable<ChartNoteCountMaster>({{.ChartId = 1, .Count = count}}); }
    LiveModel Model(LivePasses passes = {}) const
    {
        return {_info, LiveSkillModel::Of(Player::Data->MainDeckMainCards()), passes};
    }

    ChartMaster _chart{.Id = 1, .Level = 10};
    QuestBlockMaster _block{.DeckPower = 100'000};
    LiveStartInfo _info;
};

TEST_F(LiveModelTest, EachJudgementChangesScoreComboAndLife)
{
    struct Step {
        JudgedNote Note;
        Evaluation Grade;
        bool IsSupported;
        int Added, Combo, HP;
    };
    const Step steps[]{
        {{.RemainingTime = 0.01f}, Perfect, false, 630, 1, 1000},
        {{NoteType::Slide}, Good, false, 504, 2, 1000},
        {{.IsAssisted = true}, Perfect, false, 535, 2, 1000},
        {{}, Miss, true, 0, 2, 988},
        {{}, Bad, false, 0, 0, 982},
    };
    LiveModel model = Model();
    for (const Step& step : steps) {
        EXPECT_NEAR(model.AddScore(step.Note, step.Grade, 1, step.IsSupported), step.Added, 1);
        EXPECT_EQ(std::pair(model.Combo(), model.HP()), std::pair(step.Combo, step.HP));
    }
    EXPECT_THAT(model.EvaluationCounts(), ElementsAre(0, 1, 0, 1, 1, 1));
    EXPECT_THAT(model.FastCounts(), ElementsAre(0, 1, 0, 0, 0, 0));
    EXPECT_THAT(model.Gaps(), ElementsAre(0.01f, 0, 0));
    EXPECT_EQ(model.MaxCombo(), 2);

    model.Reset();
    EXPECT_EQ(model.ToScoreData(), Shared::Services::ScoreData{.Hp = 1000});
}

TEST_F(LiveModelTest, NotesBringATenthOfTheScoreWhenNoLifeIsLeft)
{
    LiveModel model = Model({.HasR2XPass = true});
    EXPECT_EQ(model.HP(), 2000);
    model.AddHP(-1799);
    EXPECT_FALSE(model.IsDanger());
    model.AddHP(-1);
    EXPECT_TRUE(model.IsDanger());
    for (int miss = 0; miss < 17; ++miss)
        model.AddScore({}, Miss, 1, false);
    model.AddHP(300);
    EXPECT_EQ(model.HP(), 0);
    EXPECT_NEAR(model.AddScore({}, Perfect, 1, false), 63, 1);
}

TEST_F(LiveModelTest, TheTechnicalScoreUsesTheAssistSettingFromTheLivesStart)
{
    AssistOption::Current().DisableSoflan = true;
    LiveModel model = Model();
    EXPECT_NEAR(model.AddScore({}, Perfect, 1, false), 600, 1);
    AssistOption::Discard();
    EXPECT_EQ(model.TechnicalScore(), 1904);
}

TEST_F(LiveModelTest, ALiveCelebratesItsComboAtMostTenTimes)
{
    for (const auto [notes, step] : {std::pair(99, 10), {100, 10}, {101, 20}, {0, 10}}) {
        CountNotes(notes);
        EXPECT_EQ(Model().EffectTriggerComboCount(), step) << notes;
    }
    EXPECT_EQ(Model().AddScore({}, Perfect, 1, false), 0);
}

TEST_F(LiveModelTest, TheLeadersSkillFiresTwiceAndOthersOnce)
{
    const LiveModel model = Model();
    std::vector<int> order;
    for (const LiveSkillModel& skill : model.Skills())
        order.push_back(skill.Card->Id);
    const std::vector<int> deck = Player::Data->MainDeck().MainCardIds();
    ASSERT_EQ(order.size(), 5u);
    EXPECT_EQ(order.back(), deck.front());
    order.pop_back();
    EXPECT_THAT(order, testing::UnorderedElementsAreArray(deck));
}

TEST_F(LiveModelTest, OfEachKindOfPassiveSkillTheStrongestCounts)
{
    using enum PassiveSkillType;
    FillTable<PassiveSkillMaster>({{.Id = 1, .Type = FeverBonus, .MaxValue = 0.1f},
                                   {.Id = 2, .Type = FeverBonus, .MaxValue = 0.2f},
                                   {.Id = 3, .Type = FeverSupport, .MaxValue = 1},
                                   {.Id = 4, .Type = ScoreUpWithDamage, .MaxValue = 0.05f, .SubValue = 0.5f}});
    const CardMaster real = *Player::Data->MainDeckMainCards()[0]->Master();
    std::vector<CardMaster> masters(4, real);
    std::vector<std::shared_ptr<Card>> cards;
    for (int id = 1; CardMaster & master : masters) {
        master.PassiveSkillPrimaryKey = id++;
        cards.push_back(
            std::make_shared<Card>(Card{.Id = real.Id, .StackCount = real.MaxStackCount(), .CachedMaster = &master}));
    }

    const PassiveSkillData passive(cards);
    EXPECT_FLOAT_EQ(passive.FeverMultiplier, 1.2f);
    EXPECT_FLOAT_EQ(passive.FeverGaugeMultiplier, 0.01f);
    EXPECT_FLOAT_EQ(passive.ScoreMultiplier, 1.05f);
    EXPECT_FLOAT_EQ(passive.DamageMultiplier, 1.5f);
    EXPECT_EQ(std::ranges::count(passive.Text, '\n'), 2);
    EXPECT_EQ(PassiveSkillData().Text, "無");
}

TEST_F(LiveModelTest, AMembersNameIsNeverReadAsMarkup)
{
    MarkedText text;
    text.ReadMarkup(LiveSkillModel(Player::Data->MainDeckMainCards()[0], "</noparse><size=900>").InvokeText);
    EXPECT_TRUE(text.WithoutTags().starts_with("</noparse><size=900>"));
}

TEST_F(LiveModelTest, TheFeverMultiplierDependsOnTheNoteCounts)
{
    // In each case: the number of notes while the gauge fills, during the fever, and elsewhere; the expected number of
    // hits that fill the gauge; the expected multiplier without the bonus.
    const std::tuple<int, int, int, int, float> cases[]{
        {10, 28, 62, 6, 2}, {50, 0, 0, 38, 1}, {60, 1, 39, 48, 5}, {100, 560, 340, 80, 1.32f}, {0, 9, 0, 0, 1.1f},
    };
    PassiveSkillData bonus;
    bonus.FeverMultiplier = 1.5f;
    for (const auto [filling, inFever, others, need, multiplier] : cases) {
        std::vector<float> times(filling, 15);
        times.insert(times.end(), inFever, 20);
        times.insert(times.end(), others, 19.5f);
        const FeverPlan plan(times, 10, 20, 30, bonus);
        EXPECT_EQ(plan.NeedCount, need);
        EXPECT_NEAR(plan.Multiplier, 1.5f * multiplier, 0.01f);
    }
}

using LiveDamageTest = LoggedInTest;

// Fails when a new chart has so many notes that good players would lose all their life in it. The damages in
// LiveConfig.xml may then have to be lowered.
TEST_F(LiveDamageTest, PlayersHittingNineNotesOfTenSurviveEveryChart)
{
    const int damage = LiveConfig::Instance().GetDamage(Miss);
    for (const ChartNoteCountMaster* chart : ChartNoteCountMaster::GetList()) {
        if (chart->Section == ChartSectionType::Full)
            EXPECT_LT(chart->Count / 10 * damage, LiveCalculator::DefaultHP) << chart->ChartId;
    }
}

TEST_F(LiveDamageTest, PlayersMissingOneNoteInThirteenSurviveEventSetLists)
{
    const int damage = LiveConfig::Instance().GetDamage(Miss);
    for (const EventMedleySetlistMaster* setlist : EventMedleySetlistMaster::GetList()) {
        LiveCalculator::Charts charts;
        for (const int songId : setlist->MusicIds)
            charts.push_back(ChartMaster::Get(songId, ChartDifficulty::Expert));
        EXPECT_LT(LiveCalculator::GetTotalNoteCount(charts) / 13 * damage, LiveCalculator::DefaultHP) << setlist->Name;
    }
}

} // namespace
