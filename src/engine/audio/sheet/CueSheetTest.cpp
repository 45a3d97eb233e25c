#include "engine/audio/sheet/CueSheet.h"

#include "core/testing/LogCapture.h"
#include "engine/audio/mixer/Mixer.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/testing/EngineTest.h"

namespace Engine {
namespace {

using namespace TestSounds;

std::vector<StereoSample> Decode(const Cue& cue, std::int64_t start, int count)
{
    std::vector<StereoSample> samples(count);
    const auto reader = cue.Sound->Open();
    reader->Seek(start);
    reader->Read(samples);
    return samples;
}

TEST(CueSheet, ListsItsCuesInOrderAndFindsThemByIdAndName)
{
    const CueSheet sheet(CueSheetFile::Read(
        BuildSheet({{.Id = 7, .Name = "call", .LengthMs = 250, .Category = 2}, {.Id = 0, .LengthMs = Cue::Endless}}),
        0));

    const std::vector<CueDescription> cues = sheet.Cues();
    ASSERT_EQ(cues.size(), 2u);
    EXPECT_EQ(std::tie(cues[0].Id, cues[0].Name, cues[0].LengthMs, cues[0].Category), std::tuple(7, "call", 250, 2));
    EXPECT_EQ(cues[1].LengthMs, -1);
    EXPECT_EQ(sheet.Find("call")->Id, 7);
    EXPECT_EQ(sheet.Find(7), sheet.Find("call"));
    EXPECT_EQ(sheet.Find(""), nullptr);
    const LogCapture log(LogLevel::Warning);
    EXPECT_EQ(sheet.Find(1), nullptr);
    EXPECT_EQ(sheet.Find("cal"), nullptr);
    EXPECT_THAT(log.Lines(),
                testing::ElementsAre(testing::EndsWith("has no cue 1"), testing::EndsWith("has no cue cal")));
}

TEST(CueSheet, DecodingPreservesChannelsAndSamplePositions)
{
    const Waveform left = Sine(440, 1000), right = Sine(1234, 1000, 0.25f);
    Waveform stereo;
    for (std::int64_t i = 0; i < left.Length(); ++i)
        stereo.Samples.insert(stereo.Samples.end(), {left.Samples[i], right.Samples[i]});

    // The tolerances are small enough to notice a shift by one sample, which changes the values by up to 0.03 on the
    // left and 0.04 on the right.
    for (const auto [coding, tolerance] : {std::pair(CueCoding::Flac, 1.0f / 32768), {CueCoding::Opus, 0.02f}}) {
        const CueSheet sheet(CueSheetFile::Read(CueSheetBuilder().Add({.Coding = coding}, stereo).Build(), 0));
        for (const int start : {4000, 31'111}) {
            const auto samples = Decode(*sheet.Find(0), start, 2000);
            for (int i = 0; i < 2000; ++i) {
                ASSERT_NEAR(samples[i].Left, left.Samples[start + i], tolerance) << start + i;
                ASSERT_NEAR(samples[i].Right, right.Samples[start + i], tolerance) << start + i;
            }
        }
        EXPECT_EQ(Decode(*sheet.Find(0), left.Length() - 1, 2)[1], StereoSample{});
    }
}

TEST(CueSheet, OpensOnlyWithItsKey)
{
    constexpr std::uint64_t Key = 0xFEDC'BA98'7654'3210;
    const std::vector<LevelCue> cues{{.Name = "secret", .LengthMs = 10}};
    const Bytes file = BuildSheet(cues, Key);

    EXPECT_EQ(file, BuildSheet(cues, Key));
    EXPECT_FALSE(AsText(file).contains("secret"));
    EXPECT_EQ(CueSheetFile::Read(file, Key).Entries.at(0).Name, "secret");
    EXPECT_THROW(CueSheetFile::Read(file, 0), std::runtime_error);
    EXPECT_THROW(CueSheetFile::Read(file, Key ^ 1ull << 63), std::runtime_error);
}

TEST(CueSheet, RefusesAnIncompleteFile)
{
    const Bytes file = BuildSheet({{.LengthMs = 10}});
    for (std::size_t size = 0; size < file.size(); ++size)
        EXPECT_ANY_THROW(CueSheetFile::Read(ByteView(file).first(size), 0)) << size;
}

TEST(CueSheet, LogsADamagedSoundAndKeepsTheOtherSounds)
{
    Bytes file = BuildSheet({{.Id = 0, .Level = 0.1f}, {.Id = 1, .Level = 0.2f}});
    file[file.size() - 3] ^= 0xFF;
    const CueSheet sheet(CueSheetFile::Read(file, 0));
    std::string log;
    const Log::Sink formerSink = Log::SetSink([&](LogLevel, std::string_view line) { log += line; });

    EXPECT_NE(sheet.Find(0), nullptr);
    EXPECT_EQ(sheet.Find(1), nullptr);
    EXPECT_THAT(log, testing::HasSubstr("Cue 1"));
    Log::SetSink(formerSink);
}

TEST(CueSheetBuilder, StoresEqualSoundsOnce)
{
    const Waveform sound = Sine(440, 100);
    const CueSheetFile file =
        CueSheetFile::Read(CueSheetBuilder().Add({.Id = 0}, sound).Add({.Id = 1}, sound).Build(), 0);

    EXPECT_EQ(std::ssize(file.Sounds), file.Entries[1].Size);
}

TEST(CueSheetBuilder, RefusesDuplicateAndInvalidCues)
{
    const Waveform sound = Level(0.5f, 10);
    CueSheetBuilder builder;
    builder.Add({.Id = 1, .Name = "one"}, sound);

    for (const CueOptions& options : std::vector<CueOptions>{
             {.Id = 1}, {.Name = "one"}, {.Category = 9}, {.LoopStart = 480}, {.LoopEnd = 481}, {.LoopStart = -1}})
        EXPECT_THROW(builder.Add(options, sound), std::invalid_argument);
    EXPECT_THROW(builder.Add({}, Waveform{}), std::invalid_argument);
}

using CueSheetTasks = EngineTest;

TEST_F(CueSheetTasks, PreparationDoesNotBringBackSoundsOfAReplacedFile)
{
    const auto read = [](int lengthMs) { return CueSheetFile::Read(BuildSheet({{.Id = 1, .LengthMs = lengthMs}}), 0); };
    const auto sheet = std::make_shared<CueSheet>(read(100));
    Mixer mixer;
    const Task<> preparation = sheet->PrepareAllAsync();
    sheet->Replace(read(200), mixer);
    Await(preparation);
    EXPECT_EQ(sheet->Find(1)->LengthMs, 200);
}

} // namespace
} // namespace Engine
