#include "features/djsimulator/DJSimulatorSaveData.h"

#include "engine/audio/Audio.h"
#include "engine/layout/Layouts.h"
#include "engine/widgets/Slider.h"
#include "framework/appbase/Option.h"
#include "net/testing/LoggedInTest.h"

namespace {

using DJSimulatorSaveDataTest = LoggedInTest;

TEST_F(DJSimulatorSaveDataTest, ResettingForgetsThePlayedSongsButKeepsTheSettings)
{
    DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
    data.PlayId = 5'000'000'000;
    data.IsRehearsal = true;
    data.ButtonIndices = {2, 0, 1};
    data.MixSection = ChartSectionType::Middle;
    data.AddMusicId(7);
    data.AddMusicId(7);
    EXPECT_THAT(DJSimulatorSaveData::Load().PlayMusicIds(), testing::ElementsAre(7, 7));
    EXPECT_EQ(DJSimulatorSaveData::Load().PlayId, 5'000'000'000);

    data.Reset();
    const auto stored = DJSimulatorSaveData::Load();
    EXPECT_TRUE(stored.PlayId == 0 && !stored.IsRehearsal && stored.PlayMusicIds().empty());
    EXPECT_THAT(stored.ButtonIndices, testing::ElementsAre(2, 0, 1));
    EXPECT_EQ(stored.MixSection, ChartSectionType::Middle);
}

TEST_F(DJSimulatorSaveDataTest, TheVolumesAreIndependentOfTheVolumesInLives)
{
    DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
    data.Volumes = {0.1f, 0.4f}; // too few values, as in a damaged file
    const Ref<Node> page =
        Instantiate(Layouts::Parse(R"(<Canvas><OptionVolumeItem _index="1" _isDJSimulator="yes"/></Canvas>)"));
    Step();
    const auto slider = page->Find<Slider>();
    EXPECT_FLOAT_EQ(slider->Value(), 0.4f);

    slider->Set(0.25f);
    EXPECT_FLOAT_EQ(Audio::CategoryVolume(1), 0.25f);
    Option::Current().ApplyVolumes();
    EXPECT_FLOAT_EQ(Audio::CategoryVolume(1), Option::DefaultVolume);
    data.ApplyVolumes();
    EXPECT_FLOAT_EQ(Audio::CategoryVolume(1), 0.25f);
    EXPECT_FLOAT_EQ(Audio::CategoryVolume(8), Option::DefaultVolume);
}

} // namespace
