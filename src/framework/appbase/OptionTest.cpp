#include "framework/appbase/Option.h"

#include "core/Json.h"
#include "engine/audio/Audio.h"
#include "net/testing/LoggedInTest.h"

namespace {

using Shared::Services::MissionTarget;
using testing::ElementsAre;
using testing::IsEmpty;

using OptionTest = LoggedInTest;

TEST_F(OptionTest, UnsavedOptionsTakeEffectUntilTheyAreDiscarded)
{
    Option& option = Option::Current();
    FromJsonOverwrite(R"({"LaneLift":10,"NoteSpeed":10.0})", option);
    EXPECT_FLOAT_EQ(option.DisplayTime(), 1.5f);
    EXPECT_FLOAT_EQ(option.LanePosition(), 2.05f);
    EXPECT_FLOAT_EQ(option.TapSlideBorder(), 0.266f);
    EXPECT_NEAR(option.TapScale(), 1.02408f, 1e-5f);
    Option::Discard();
    EXPECT_EQ(ToJson(option), ToJson(Option()));
}

TEST_F(OptionTest, ValuesOutOfRangeAreClampedWhenRead)
{
    Option& option = Option::Current();
    FromJsonOverwrite(R"({"NotesDesignType":7,"SliderLineType":-1,"SliderArrowType":1,"Volumes":[0.2]})", option);
    EXPECT_EQ(
        std::tuple(option.NotesDesignTypeClamped(), option.SliderLineTypeClamped(), option.SliderArrowTypeClamped()),
        std::tuple(0, 0, 1));
    EXPECT_EQ(option.NotesDesignType, 7);
    option.ApplyVolumes();
    EXPECT_EQ(std::pair(Audio::CategoryVolume(0), Audio::CategoryVolume(3)), std::pair(0.2f, Option::DefaultVolume));
}

TEST_F(OptionTest, VolumeChangesDoNotCountForMissions)
{
    Option option;
    FromJsonOverwrite(R"({"Volumes":[0],"TapEffectType":1,"SoundEffectType":2})", option);
    EXPECT_THAT(option.GetChangedTargets({}), IsEmpty());
    FromJsonOverwrite(R"({"NotesDesignType":1,"LaneAlpha":0.1,"Mirror":true})", option);
    EXPECT_THAT(option.GetChangedTargets({}),
                ElementsAre(MissionTarget::ChangeLiveSettings, MissionTarget::ChangeNoteDesign));
}

TEST_F(OptionTest, SavingALargeLatencyOffersToTurnOffRhythmicEffects)
{
    using enum SoundEffectType;
    const std::tuple<int, SoundEffectType, const char*, SoundEffectType> cases[]{
        {29, On, nullptr, On},
        {-30, On, "是", NonRhythmicOnly},
        {30, On, "否", On},
        {90, Off, nullptr, Off},
    };
    for (const auto [latency, effects, answer, stored] : cases) {
        Option::Current().Latency = latency;
        Option::Current().SoundEffectType = effects;
        Task<> saving = Option::ValidateAndSaveAsync();
        if (answer)
            Press(answer);
        Await(std::move(saving));
        EXPECT_EQ(std::pair(Option::Load().Latency, Option::Load().SoundEffectType), std::pair(latency, stored));
    }
}

} // namespace
