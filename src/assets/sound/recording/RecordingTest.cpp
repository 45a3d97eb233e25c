#include "assets/sound/players/SingleAcbPlayer.h"
#include "assets/sound/recording/CriAtomRecorderInstance.h"
#include "assets/sound/recording/RecordingAudioOnRuntime.h"
#include "core/Files.h"
#include "core/Places.h"
#include "engine/app/Application.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/testing/EngineTest.h"

namespace {

TEST(WaveFileCreator, WritesHeaderAndClampedSamples)
{
    const TemporaryFolder folder;
    WaveFileCreator creator(folder.Path() / "take", 2, 48000);
    creator.CapturePcm(std::array{1.5f, 0.5f}, std::array{-1.5f, -0.5f}, 2);
    creator.StopAndWrite();

    EXPECT_EQ(ReadFile(folder.Path() / "take.wav"),
              FromHex("52494646 2c000000 57415645 666d7420 10000000 0100 0200 80bb0000 00ee0200 0400 1000"
                      "64617461 08000000 ff7f 0080 ff3f 01c0"));
}

TEST(WaveFileCreator, AMonoFileContainsOnlyTheLeftChannel)
{
    const TemporaryFolder folder;
    WaveFileCreator creator(folder.Path() / "take.pcm", 1);
    creator.CapturePcm(std::array{0.5f}, std::array{-0.5f}, 1);
    creator.StopAndWrite();

    EXPECT_THAT(ToHex(ReadFile(folder.Path() / "take.pcm").value()), testing::EndsWith("6461746102000000ff3f"));
    EXPECT_THROW(WaveFileCreator(folder.Path() / "no/such/folder"), std::runtime_error);
}

class RecordingTest : public EngineTest {
protected:
    RecordingTest()
    {
        controls->atomRecoder = recorder;
        Clock::SetSteppedDate(Date(2024, 1, 31, 21, 5, 7));
    }

    // Checks that the header of a finished file states the correct length, and returns the samples.
    static Bytes SamplesIn(const std::string& name)
    {
        const Bytes file = ReadFile(Places::Persistent() / "SavedGameData" / name).value();
        EXPECT_TRUE(AsText(file).starts_with("RIFF"));
        EXPECT_EQ(file[40] | file[41] << 8 | file[42] << 16, std::ssize(file) - 44);
        return {file.begin() + 44, file.end()};
    }

    static constexpr std::size_t BytesOfSixteenFrames = 16 * 800 * 4;

    Ref<CriAtomRecorderInstance> recorder = Make<CriAtomRecorderInstance>();
    Ref<RecordingAudioOnRuntime> controls = Make<RecordingAudioOnRuntime>();
};

TEST_F(RecordingTest, RecordsWhatIsPlayedBetweenStartAndStop)
{
    TestSounds::InstallSheet("sheet", {{.Name = "tone", .Level = 0.5f}});
    Orvel::Sound::SingleAcbPlayer player("sheet");
    player.Play("tone");
    controls->OnRecordStop();
    Step(3);

    controls->OnRecordStart();
    Step(16);
    controls->OnRecordStop();
    Step(16);

    const Bytes samples = SamplesIn("recordedaudio_20240131_09_05_07.wav");
    EXPECT_EQ(samples.size(), BytesOfSixteenFrames);
    EXPECT_EQ(ToHex(ByteView(samples).last(4)), "ff3fff3f");
}

TEST_F(RecordingTest, ANewRecordingDoesNotOverwriteAnEarlierRecording)
{
    for (int take = 0; take < 3; ++take) {
        controls->OnRecordStart();
        Step(16);
    }
    Application::Shutdown();

    for (const char* ending : {".wav", "_2.wav", "_3.wav"})
        EXPECT_EQ(SamplesIn(std::string("recordedaudio_20240131_09_05_07") + ending).size(), BytesOfSixteenFrames);
}

} // namespace
