#pragma once

#include "engine/audio/Playback.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

namespace Engine {
class CueSheet;
}

namespace Orvel::Sound {

// What all sound players need: opening a cue sheet by its name, and waiting for the end of a playback.
class RodArudizu {
public:
    // Returns the cue sheet of that name, which stays open as long as the result is held. Returns null when the file is
    // missing. When the file cannot be read, logs an error and returns null as well.
    [[nodiscard]] static std::shared_ptr<const CueSheet> GetOrAddAcb(std::string_view cueSheetName,
                                                                     std::uint64_t encryptKey = 0);
    // Like GetOrAddAcb(), but reads the file again if the sheet is already open. The sounds of the sheet stop, and all
    // players that hold the sheet get the new content.
    [[nodiscard]] static std::shared_ptr<const CueSheet> ReloadAcb(std::string_view cueSheetName,
                                                                   std::uint64_t encryptKey = 0);

    // Waits until the playback is finished. Checks once per frame, beginning with the next one.
    static Task<> WaitFinishedAsync(Playback playback, CancelToken token = {});
    static bool IsFinished(const Playback& playback) { return playback.IsFinished(); }
};

} // namespace Orvel::Sound
