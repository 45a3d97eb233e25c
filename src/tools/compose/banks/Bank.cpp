#include "tools/compose/banks/Bank.h"

#include "engine/audio/sheet/CueSheetBuilder.h"
#include "tools/compose/banks/Cuts.h"

namespace Compose {
namespace {

Waveform ToWaveform(const Stereo& sound)
{
    Waveform waveform{.Channels = 2};
    for (Frame frame = 0; frame < sound.Frames(); ++frame)
        waveform.Samples.insert(waveform.Samples.end(), {sound.At(frame).Left, sound.At(frame).Right});
    return waveform;
}

} // namespace

Bytes RenderBank(const Score& score, std::uint64_t key)
{
    CueSheetBuilder builder;
    std::map<std::tuple<CueKind, Words, std::size_t>, Cut> rendered;
    for (const ScoreCue& cue : score.Cues) {
        const std::tuple sound{cue.Kind, cue.Form, cue.LeadInCount};
        if (!rendered.contains(sound))
            rendered.emplace(sound, RenderCue(score, cue));
        const Cut& cut = rendered.at(sound);

        const bool isMusic = cue.Kind == CueKind::Song || cue.Kind == CueKind::Loop;
        builder.Add({.Id = cue.Id,
                     .Name = cue.Name,
                     .Category = cue.Category,
                     .Coding = isMusic ? CueCoding::Opus : CueCoding::Flac,
                     .IsEndless = cut.LoopStart.has_value(),
                     .LoopStart = cut.LoopStart.value_or(0)},
                    ToWaveform(cut.Sound));
    }
    return builder.Build(key);
}

} // namespace Compose
