#include "tools/compose/banks/Cuts.h"

#include "tools/compose/mix/Dynamics.h"
#include "tools/compose/mix/Loudness.h"
#include "tools/compose/mix/Mastering.h"
#include "tools/compose/mix/Mixdown.h"
#include "tools/compose/score/Arranger.h"

namespace Compose {
namespace {

// The loudness of finished sounds, in LUFS. Loops are quieter than songs, because they play behind the menus, and the
// sounds of the buttons must be heard over them.
constexpr float SongLoudness = -14;
constexpr float LoopLoudness = -16;

// Ends a sound at `end`, so that it can continue from `start` without a click. For this, the last 20 ms before `end`
// fade into the 20 ms before `start`.
Cut CloseLoop(const Stereo& sound, Frame start, Frame end)
{
    constexpr Frame blendLength = 20 * SamplesPerMs;
    Cut cut{sound.Part(0, end), start};
    for (Frame before = 1; before <= blendLength; ++before) {
        const float ownShare = static_cast<float>(before - 1) / blendLength;
        cut.Sound.Set(end - before, sound.At(end - before) * ownShare + sound.At(start - before) * (1 - ownShare));
    }
    return cut;
}

Cut CutSong(const Score& score, const ScoreCue& cue)
{
    const Song song = Arrange(score, cue.Form);
    Stereo sound = MixDown(song);
    Master(song, song.Mix.Number("lufs", SongLoudness), sound);
    sound.FadeOut(ToFrames(0.6));
    return {std::move(sound)};
}

// The end of the last section must ring out over the beginning of the loop when the loop repeats. So the first section
// after the lead-in is added once more at the end, and the game jumps from the middle of this copy to the middle of the
// original.
Cut CutLoop(const Score& score, const ScoreCue& cue)
{
    Words form = cue.Form;
    form.push_back(cue.Form[cue.LeadInCount]);
    const Song song = Arrange(score, form);
    Stereo sound = MixDown(song);
    Master(song, LoopLoudness, sound);

    const auto middleOf = [&](const Section& section) {
        return ToFrames(song.SecondsAt((section.Beat + section.EndBeat) / 2));
    };
    return CloseLoop(sound, middleOf(song.Sections[cue.LeadInCount]), middleOf(song.Sections.back()));
}

Stereo MixEffect(const Song& song)
{
    Stereo sound = MixDown(song);
    sound.Scale(FromDecibels(song.Sections.front().Loudness - LoudestMomentOf(sound)));
    Limit(sound, CeilingDecibels);
    return sound;
}

// Returns the time at which a sound first reaches half the amplitude of its loudest millisecond.
Frame HalfwayUp(const Stereo& sound)
{
    constexpr Frame step = SamplesPerMs / 4;
    std::vector<float> powers;
    for (Frame from = 0; from + SamplesPerMs <= sound.Frames(); from += step) {
        float& power = powers.emplace_back();
        for (Frame frame = from; frame < from + SamplesPerMs; ++frame)
            power += sound.At(frame).Left * sound.At(frame).Left + sound.At(frame).Right * sound.At(frame).Right;
    }
    const float half = std::ranges::max(powers) / 4;
    return step * (std::ranges::find_if(powers, [&](float power) { return power >= half; }) - powers.begin());
}

Cut CutEffect(const Score& score, const ScoreCue& cue)
{
    constexpr float audible = 0.0012f;
    const Song song = Arrange(score, cue.Form);
    const Stereo sound = MixEffect(song);

    Frame first = 0;
    Frame end = sound.Frames();
    while (first < end && sound.PeakAt(first) < audible)
        ++first;
    while (first < end && sound.PeakAt(end - 1) < audible)
        --end;
    if (first == end)
        throw std::runtime_error(fmt::format("{}: it is silent, or too quiet to be heard", song.FileName));

    first = std::max(first - SamplesPerMs / 2, 0L);
    // The player must hear a hit at the moment of the touch. Shakers and voices get loud slowly, so the quiet beginning
    // of their sounds is cut off.
    const Frame lastStart = cue.Category == SoundCategory::Hit ? HalfwayUp(sound) - SamplesPerMs : first;
    const bool speaksLate = first < lastStart;
    first = std::max(first, lastStart);
    if (song.Mix.Has("longest"))
        end = std::min(end, first + ToFrames(song.Mix.Number("longest", 0)));
    Cut cut{sound.Part(first, end)};
    for (Frame frame = 0; speaksLate && frame < SamplesPerMs / 2; ++frame)
        cut.Sound.Scale(frame, 2.0f * frame / SamplesPerMs);
    cut.Sound.FadeOut(std::min(cut.Sound.Frames() / 2, ToFrames(0.04)));
    return cut;
}

// Returns the sound with its middle half as a loop. The first quarter is played only once, because the sound still gets
// louder there. The last quarter is left out, because it fades.
Cut CutTexture(const Score& score, const ScoreCue& cue)
{
    const Song song = Arrange(score, cue.Form);
    const Frame length = ToFrames(song.SecondsAt(song.Beats()));
    return CloseLoop(MixEffect(song), length / 4, length * 3 / 4);
}

} // namespace

Cut RenderCue(const Score& score, const ScoreCue& cue)
{
    static const std::map<CueKind, Cut (*)(const Score&, const ScoreCue&)> cutters{{CueKind::Song, CutSong},
                                                                                   {CueKind::Loop, CutLoop},
                                                                                   {CueKind::Effect, CutEffect},
                                                                                   {CueKind::Texture, CutTexture}};
    return At("cue " + cue.Name, [&] { return cutters.at(cue.Kind)(score, cue); });
}

} // namespace Compose
