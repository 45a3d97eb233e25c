#include "assets/sound/recording/RecordingAudioOnRuntime.h"
#include "assets/sound/testing/HeardSounds.h"
#include "core/Places.h"
#include "debug/gallery/testing/GalleryTest.h"
#include "engine/audio/testing/TestSounds.h"

namespace {

class SoundPageTest : public GalleryTest {};

TEST_F(SoundPageTest, OnePieceOfMusicFadesIntoTheNext)
{
    TestSounds::InstallSheet("bgm/bgm_0001", {{.Level = 0.2f, .LengthMs = Cue::Endless}});
    TestSounds::InstallSheet("bgm/bgm_0002", {{.Level = 0.4f, .LengthMs = Cue::Endless}});
    OpenPage("Sound");
    Press("0001");
    StepSeconds(1);
    const float first = TestSounds::OutputLevel();

    Press("0002");
    StepSeconds(0.2f);
    EXPECT_EQ(TestSounds::PlayingCueIds().size(), 2u);
    StepSeconds(1);
    EXPECT_GT(first, 0);
    EXPECT_NEAR(TestSounds::OutputLevel(), 2 * first, 0.001);
}

TEST_F(SoundPageTest, PressingASoundsNamePlaysTheSound)
{
    HeardSounds sounds;
    OpenPage("Sound");
    Press("LiveStart");
    EXPECT_THAT(sounds.Take(), testing::ElementsAre(OutgameSE::LiveStart));
}

TEST_F(SoundPageTest, LeavingThePageDoesNotStopTheRecording)
{
    OpenPage("Sound");
    Press("Record");
    StepSeconds(0.5f);
    OpenPage("Sound");
    Press("Finish the recording");

    const std::filesystem::directory_iterator files(Places::Persistent() / RecordingAudioOnRuntime::BackUpDirectory);
    EXPECT_GT(begin(files)->file_size(), 48'000u);
}

} // namespace
