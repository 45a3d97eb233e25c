#pragma once

#include "engine/base/Owner.h"
#include "engine/streams/Timer.h"
#include "framework/AutoCancellationTokenSource.h"

#include <string>

struct MusicMaster;

// Plays the previews of songs as background music. Only the latest request counts, and a preview that has not started
// yet is dropped when this object is destroyed.
class MusicPreview : public Owner {
public:
    ~MusicPreview() { Cancel(); }

    // Completes when the preview begins to play. An error while loading it is only logged. If the song is not available
    // at present, the menu's music plays instead.
    Task<> PlayAsync(const MusicMaster* music);
    // Plays the preview after this time, unless another song is requested before. This is for lists that may still be
    // scrolling.
    void PlayAfter(float seconds, const MusicMaster* music);
    // Drops a preview that has not started yet. Music that is already playing goes on.
    void Cancel();
    void BackToMenuMusic();
    // Call this when the screen closes. If the preview requested here is playing, the menu's music replaces it.
    // Otherwise nothing changes, because any other music may already belong to the next screen.
    void End();

private:
    Orvel::AutoCancellationTokenSource _starting;
    Timer _waiting;
    Task<> _latest;
    std::string _sheetName; // the cue sheet of the preview that was requested last
};
