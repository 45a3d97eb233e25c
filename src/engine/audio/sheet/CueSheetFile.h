#pragma once

#include "core/Record.h"
#include "engine/audio/sheet/Cue.h"

namespace Engine {

enum class CueCoding { Flac = 0, Opus = 1 };

// A cue sheet as it is stored: the mark "YCUE", a MessagePack list of the entries, then the coded sounds.
// With a key other than 0 all of that is enciphered (AES-256-CTR, keyed with the SHA-256 of the number's eight
// bytes, lowest first) and stands behind the counter's 16 starting bytes.
struct CueSheetFile {
    struct Entry : CueDescription {
        CueCoding Coding = CueCoding::Flac;
        std::int64_t SampleCount = 0;
        // Within `Sounds`. Cues that sound alike share their place.
        std::int64_t Offset = 0;
        std::int64_t Size = 0;

        static const RecordTable<Entry>& Describe();
    };

    // Throws when the bytes are no cue sheet or the key is not theirs. A plain file opens with any key.
    static CueSheetFile Read(ByteView bytes, std::uint64_t key);
    // Equal sheets give equal bytes.
    Bytes Write(std::uint64_t key) const;

    ByteView SoundOf(const Entry& entry) const { return ByteView(Sounds).subspan(entry.Offset, entry.Size); }

    std::vector<Entry> Entries;
    Bytes Sounds;
};

} // namespace Engine
