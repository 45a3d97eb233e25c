#pragma once

#include "engine/audio/sheet/CueSheetFile.h"
#include "engine/audio/sheet/Waveform.h"

namespace Engine {

struct CueOptions {
    int Id = 0;
    std::string Name; // may stay empty for a cue that is only played by its id
    int Category = SoundCategory::Music;
    CueCoding Coding = CueCoding::Flac; // use Opus for songs
    int KilobitsPerSecond = 128;        // only for Opus
    bool IsEndless = false;
    // The loop, in samples. By default, it is the whole sound.
    std::int64_t LoopStart = 0;
    std::optional<std::int64_t> LoopEnd;
};

// Makes the file of a cue sheet. It works without a running game, so that tools can use it too:
//
//     CueSheetBuilder builder;
//     builder.Add({.Id = 0, .Coding = CueCoding::Opus, .IsEndless = true}, waveform);
//     WriteFile(folder / "bgm/bgm_0001.acb", builder.Build());
class CueSheetBuilder {
public:
    // Throws std::invalid_argument if another cue has the id or name, if the sound is empty, or if the loop does not
    // lie within the sound.
    CueSheetBuilder& Add(const CueOptions& options, const Waveform& sound);

    Bytes Build(std::uint64_t key = 0) const { return _file.Write(key); }

private:
    void Check(const CueSheetFile::Entry& entry) const;
    std::int64_t Store(const Bytes& sound);

    CueSheetFile _file;
};

} // namespace Engine
