#include "engine/audio/sheet/CueSheetBuilder.h"

#include "engine/audio/sheet/FlacCodec.h"
#include "engine/audio/sheet/OpusCodec.h"

namespace Engine {

CueSheetBuilder& CueSheetBuilder::Add(const CueOptions& options, const Waveform& sound)
{
    if (sound.Channels != 1 && sound.Channels != 2)
        throw std::invalid_argument(fmt::format("Cue {} must have one or two channels", options.Id));

    CueSheetFile::Entry entry;
    entry.Id = options.Id;
    entry.Name = options.Name;
    entry.LengthMs = options.IsEndless ? Cue::Endless : static_cast<int>(sound.Length() / SamplesPerMs);
    entry.Category = options.Category;
    entry.LoopStart = options.LoopStart;
    entry.LoopEnd = options.LoopEnd.value_or(sound.Length());
    entry.Coding = options.Coding;
    entry.SampleCount = sound.Length();
    Check(entry);

    const Bytes coded = options.Coding == CueCoding::Opus ? OpusCodec::Encode(sound, options.KilobitsPerSecond)
                                                          : FlacCodec::Encode(sound);
    entry.Offset = Store(coded);
    entry.Size = std::ssize(coded);
    _file.Entries.push_back(std::move(entry));
    return *this;
}

void CueSheetBuilder::Check(const CueSheetFile::Entry& entry) const
{
    const auto refuse = [&](std::string_view reason) {
        throw std::invalid_argument(fmt::format("Cue {} \"{}\" {}", entry.Id, entry.Name, reason));
    };
    if (entry.SampleCount == 0)
        refuse("has no sound");
    if (entry.Category < 0 || entry.Category >= SoundCategory::Count)
        refuse("has an unknown category");
    if (entry.LoopStart < 0 || entry.LoopStart >= entry.LoopEnd || entry.LoopEnd > entry.SampleCount)
        refuse("has a loop that is empty, or goes beyond the end of its sound");
    for (const CueSheetFile::Entry& other : _file.Entries)
        if (other.Id == entry.Id || (other.Name == entry.Name && !entry.Name.empty()))
            refuse("has the same id or name as another cue");
}

std::int64_t CueSheetBuilder::Store(const Bytes& sound)
{
    for (const CueSheetFile::Entry& entry : _file.Entries)
        if (std::ranges::equal(_file.SoundOf(entry), sound))
            return entry.Offset;
    const std::int64_t offset = std::ssize(_file.Sounds);
    Append(_file.Sounds, sound);
    return offset;
}

} // namespace Engine
