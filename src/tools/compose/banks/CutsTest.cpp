#include "tools/compose/banks/Cuts.h"

#include "tools/compose/mix/Dynamics.h"
#include "tools/compose/mix/Loudness.h"
#include "tools/compose/mix/Mastering.h"

using namespace Compose;

namespace {

Cut Render(const std::string& text)
{
    const Score score = Score::Parse("tempo 240\nkey A\nmix tail=.3\n" + text, "test.song", {});
    return RenderCue(score, score.Cues.front());
}

Stereo SineOf(float hertz, float amplitude, float phase = 0)
{
    Stereo sound(SampleRate);
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        const float sample = amplitude * std::sin(FullTurn * Advance(phase, hertz));
        sound.Set(frame, {sample, sample});
    }
    return sound;
}

// Returns how strong a frequency is in the first quarter of a second.
double StrengthAt(const Stereo& sound, double hertz)
{
    double sine = 0, cosine = 0;
    for (Frame frame = 0; frame < std::min<Frame>(sound.Frames(), SampleRate / 4); ++frame) {
        sine += sound.At(frame).Left * std::sin(FullTurn * hertz * frame / SampleRate);
        cosine += sound.At(frame).Left * std::cos(FullTurn * hertz * frame / SampleRate);
    }
    return std::hypot(sine, cosine);
}

TEST(Loudness, TheReferenceToneHasItsStandardLoudness)
{
    EXPECT_NEAR(LoudnessOf(SineOf(1000, FromDecibels(-23))), -23, 0.1);
}

TEST(Limiter, CatchesPeaksThatLieBetweenTheSamples)
{
    // The peaks of this tone lie between its samples, and the samples themselves are 3 dB lower.
    Stereo sound = SineOf(SampleRate / 4, 1, 0.125f);
    Limit(sound, -2);
    EXPECT_NEAR(ToDecibels(sound.PeakAt(SampleRate / 2)), -5, 0.2);
}

TEST(Cuts, EveryPitchedInstrumentPlaysTheWrittenNote)
{
    for (const char* voice : {"synth", "fm c1=1", "string", "sing uni=1", "tom d=.3 bend=0", "font prog=73"}) {
        const Stereo sound = Render(fmt::format("cue 0 a effect a\nvoice v {}\n[a 1]\nv | 1-.. |", voice)).Sound;
        EXPECT_GT(StrengthAt(sound, 440), 3 * std::max(StrengthAt(sound, 415.3), StrengthAt(sound, 466.2))) << voice;
    }
}

TEST(Cuts, AWrongSettingIsReportedWithItsScoreAndVoice)
{
    EXPECT_THAT([] { Render("cue 0 a effect a\nvoice flute synth a=1x\n[a 1]\nflute | 1 |"); },
                testing::ThrowsMessage<std::runtime_error>(
                    testing::HasSubstr("test.song: voice flute: \"1x\" is not a number")));
}

TEST(Cuts, ASoundEffectStartsImmediatelyAtItsWrittenLoudness)
{
    for (const char* kind : {"kick", "snare", "clap", "hat", "impact", "scratch"}) {
        const Stereo sound = Render(fmt::format("cue 0 a effect a\nvoice v {}\n[a 1 loud-30]\nv | .x.. |", kind)).Sound;
        EXPECT_GT(sound.Part(0, 10 * SamplesPerMs).Peak(), sound.Peak() / 10) << kind;
        EXPECT_NEAR(LoudestMomentOf(sound), -30, 1) << kind;
        EXPECT_EQ(sound.PeakAt(sound.Frames() - 1), 0) << kind;
    }
}

TEST(Cuts, AHitSoundStartsAtOnceEvenIfItsInstrumentFadesIn)
{
    const std::string text = "cue 0 a effect a\nvoice v synth a=.03\n[a 1]\nv | x... |\nchords | 1 |";
    const Stereo hit = Render("category hit\n" + text).Sound;
    EXPECT_GT(hit.Part(0, 2 * SamplesPerMs).Peak(), hit.Peak() / 3);
    const Stereo other = Render("category voice\n" + text).Sound;
    EXPECT_LT(other.Part(0, 2 * SamplesPerMs).Peak(), other.Peak() / 3);
}

TEST(Cuts, ARenderedSongHasTheTargetLoudness)
{
    const std::string text = "cue 0 a song a\nvoice kick kick\nvoice hat hat\nvoice clap clap room=.3\n"
                             "voice lead synth uni=3 duck=.5 hall=.2 echo=.2\n"
                             "[a 3]\nkick | x.x. |\nhat | xxxx |\nclap | ..x. |\nlead | 1-5- |";
    const Stereo sound = Render(text).Sound;
    EXPECT_NEAR(LoudnessOf(sound), -14, 0.5);
    EXPECT_LT(ToDecibels(std::ranges::max(TruePeaksOf(sound))), CeilingDecibels + 0.1);
    EXPECT_TRUE(Render(text).Sound.Sides == sound.Sides);
}

TEST(Cuts, ALoopRepeatsOnTheBeatWithoutAClick)
{
    // The two sine waves are out of tune with each other, so the sound never repeats by itself. The ends of the loop
    // only match if they are blended.
    const Cut cut = Render("cue 0 a loop lead | a b\nvoice v synth wave=sine uni=2 oct=-2 a=.05\n"
                           "[lead 1]\nv | 5 |\n[a 1]\nv | 1 |\n[b 1]\nv | 3 |");
    const Frame start = cut.LoopStart.value();
    EXPECT_GT(start, SampleRate);
    EXPECT_EQ(cut.Sound.Frames() - start, 2 * SampleRate);
    EXPECT_NEAR(cut.Sound.At(start).Left, cut.Sound.At(cut.Sound.Frames() - 1).Left, cut.Sound.Peak() / 50);
}

} // namespace
