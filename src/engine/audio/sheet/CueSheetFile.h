#pragma once

#include "core/Record.h"
#include "engine/audio/sheet/Cue.h"

namespace Engine {

enum class CueCoding { Flac = 0, Opus = 1 };

// The content of a cue sheet's file: the mark "YCUE", a MessagePack list of the entries, then the coded sounds. If the
// key is not 0, all of this is encrypted with AES-256-CTR, and the 16 bytes of the initial counter stand before it. The
// cipher's key is the SHA-256 of the eight bytes of `key`, lowest byte first.
struct CueSheetFile {
    struct Entry : CueDescription {
        CueCoding Coding = CueCoding::Flac;
        std::int64_t SampleCount = 0;
        // The place of the coded sound in `Sounds`, in bytes. Cues with the same sound share one place.
        std::int64_t Offset = 0;
        std::int64_t Size = 0;

        static const RecordTable<Entry>& Describe();
    };

    // Throws when the bytes are not a cue sheet, or are encrypted with another key. A file that is not encrypted opens
    // with any key.
    static CueSheetFile Read(ByteView bytes, std::uint64_t key);
    // Equal sheets with equal keys give equal bytes.
    Bytes Write(std::uint64_t key) const;

    ByteView SoundOf(const Entry& entry) const { return ByteView(Sounds).subspan(entry.Offset, entry.Size); }

    std::string Name; // for the log; not stored in the file
    std::vector<Entry> Entries;
    Bytes Sounds;
};

} // namespace Engine
