#include "tools/compose/voices/Voices.h"

#include "engine/audio/sheet/CueSheetBuilder.h"
#include "tools/compose/banks/Cuts.h"
#include "tools/compose/mix/Loudness.h"

namespace Compose {
namespace {

// Makes a sound mono without changing its loudness. When the sides are joined, everything in which they differ is lost.
// A wide voice would lose more than a narrow one, so the loudness is restored afterwards.
Stereo JoinSides(const Stereo& sound)
{
    Stereo joined(sound.Frames());
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        const float middle = (sound.At(frame).Left + sound.At(frame).Right) / 2;
        joined.Set(frame, {middle, middle});
    }
    joined.Scale(FromDecibels(LoudestMomentOf(sound) - LoudestMomentOf(joined)));
    return joined;
}

} // namespace

Bytes RenderVoices(const Score& score)
{
    constexpr int KilobitsPerSecond = 40;
    CueSheetBuilder builder;
    std::map<Words, Waveform> rendered;
    for (const ScoreCue& cue : score.Cues) {
        if (!rendered.contains(cue.Form)) {
            const Stereo joined = JoinSides(RenderCue(score, cue).Sound);
            rendered[cue.Form] = {.Channels = 1, .Samples = joined.Sides.front()};
        }
        builder.Add({.Id = cue.Id,
                     .Name = cue.Name,
                     .Category = cue.Category,
                     .Coding = CueCoding::Opus,
                     .KilobitsPerSecond = KilobitsPerSecond},
                    rendered.at(cue.Form));
    }
    return builder.Build();
}

} // namespace Compose
