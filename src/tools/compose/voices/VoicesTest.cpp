#include "tools/compose/voices/Voices.h"

#include "engine/audio/sheet/CueSheet.h"
#include "tools/compose/WaveExport.h"
#include "tools/compose/mix/Loudness.h"

using namespace Compose;

TEST(Voices, AStereoVoiceHasTheLoudnessWrittenForItsSection)
{
    const Score score = Score::Parse("tempo 240\nkey A\ncategory voice\ncue 0 a effect a\n"
                                     "voice v synth uni=7 det=25 wide=1\n[a 1 loud-20]\nv | 1--- |",
                                     "test.song", {});
    const auto sheet = std::make_shared<CueSheet>(CueSheetFile::Read(RenderVoices(score), 0));
    const std::vector<StereoSample> samples = PlayThrough(*sheet->Find(0));
    Stereo sound(std::ssize(samples));
    for (Frame frame = 0; frame < sound.Frames(); ++frame)
        sound.Set(frame, samples[frame]);
    EXPECT_NEAR(LoudestMomentOf(sound), -20, 0.5);
}
