#pragma once

#include "engine/audio/sheet/CueSheet.h"

namespace Engine {

// The cue sheets that are open, shared by name. The sheet "bgm/bgm_0001" is the file "bgm/bgm_0001.acb" in the sound
// folder, which is looked for among the downloads first and then among the packaged files.
//
// The pointer is the handle: a sheet stays open while anybody holds it, be it a player whose cue is set to it. When
// the last holder lets go, the sheet closes and its sounds stop.
class CueSheets {
public:
    static constexpr std::string_view FileEnding = ".acb";

    // Relative to both places; "plain" until it is set.
    static void SetFolder(std::string folder);
    static std::string RelativePathOf(std::string_view name);

    // The key matters only when the sheet is not open yet. Null when there is no such file. Throws when there is one
    // that cannot be read with this key.
    [[nodiscard]] static std::shared_ptr<const CueSheet> Open(std::string_view name, std::uint64_t key = 0);
    // Null unless it is open.
    static std::shared_ptr<const CueSheet> Find(std::string_view name);

    // Stops the sounds of an open sheet and reads its file anew; those who hold the sheet get the new cues.
    // One that is not open is opened.
    static std::shared_ptr<const CueSheet> Reload(std::string_view name, std::uint64_t key = 0);
};

} // namespace Engine
