#pragma once

#include "engine/audio/Playback.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

namespace Engine {
class CueSheet;
}

namespace Orvel::Sound {

// What all players need: cue sheets by name, and the end of a playback.
class RodArudizu {
public:
    // The sheet of that name, which stays open while the result is held. Null when its file is missing, and with an
    // error in the log when it cannot be read.
    [[nodiscard]] static std::shared_ptr<const CueSheet> GetOrAddAcb(std::string_view cueSheetName,
                                                                     std::uint64_t encryptKey = 0);
    // The same, but an open sheet is read anew, for all who hold it.
    [[nodiscard]] static std::shared_ptr<const CueSheet> ReloadAcb(std::string_view cueSheetName,
                                                                   std::uint64_t encryptKey = 0);

    // Looks once per frame, from the next one on.
    static Task<> WaitFinishedAsync(Playback playback, CancelToken token = {});
    static bool IsFinished(const Playback& playback) { return playback.IsFinished(); }
};

} // namespace Orvel::Sound
