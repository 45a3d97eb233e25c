#include "tools/compose/voices/Voices.h"

#include "engine/audio/sheet/CueSheetBuilder.h"
#include "tools/compose/banks/Cuts.h"

namespace Compose {

Bytes RenderVoices(const Score& score)
{
    constexpr int KilobitsPerSecond = 40;
    CueSheetBuilder builder;
    std::map<Words, Waveform> rendered;
    for (const ScoreCue& cue : score.Cues) {
        if (!rendered.contains(cue.Form)) {
            const Cut cut = RenderCue(score, cue);
            Waveform& voice = rendered[cue.Form];
            voice.Channels = 1;
            for (Frame frame = 0; frame < cut.Sound.Frames(); ++frame)
                voice.Samples.push_back((cut.Sound.At(frame).Left + cut.Sound.At(frame).Right) / 2);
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
