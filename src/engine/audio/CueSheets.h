#pragma once

#include "engine/audio/sheet/CueSheet.h"

namespace Engine {

// Opens cue sheets, the files that hold the game's sounds, and shares each open sheet by its name. The sheet
// "bgm/bgm_0001" is the file "bgm/bgm_0001.acb" in the sound folder, which is looked for among the downloads first and
// then among the packaged files.
//
// A sheet stays open as long as anything holds its pointer, for example an AudioPlayer whose cue comes from it. When
// the last pointer is gone, the sheet closes and its sounds stop.
class CueSheets {
public:
    static constexpr std::string_view FileEnding = ".acb";

    // Sets the name of the sound folder, "plain" by default. There is one folder of this name among the downloads, and
    // one among the packaged files.
    static void SetFolder(std::string folder);
    static std::string RelativePathOf(std::string_view name);

    // Returns null when there is no such file, and throws when the file cannot be read with this key. The key is
    // ignored if the sheet is already open.
    [[nodiscard]] static std::shared_ptr<const CueSheet> Open(std::string_view name, std::uint64_t key = 0);
    // Returns null if the sheet is not open.
    static std::shared_ptr<const CueSheet> Find(std::string_view name);

    // Reads the file of an open sheet again, and stops the sounds that are playing from it. Existing pointers to the
    // sheet then give the new cues. If the sheet is not open, opens it.
    static std::shared_ptr<const CueSheet> Reload(std::string_view name, std::uint64_t key = 0);
};

} // namespace Engine
