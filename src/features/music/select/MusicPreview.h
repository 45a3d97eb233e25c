#pragma once

#include "engine/base/Owner.h"
#include "engine/streams/Timer.h"
#include "framework/AutoCancellationTokenSource.h"

#include <string>

struct MusicMaster;

// Lets one song after another be heard as the background music. Only the latest wish counts, and none once it is gone.
class MusicPreview : public Owner {
public:
    ~MusicPreview() { Cancel(); }

    // Done when the song sounds. A sound that cannot be had is logged, and is no failure. The menu's music takes the
    // place of a song outside its term.
    Task<> PlayAsync(const MusicMaster* music);
    // For a list that scrolls: unless another song is wished for by then.
    void PlayAfter(float seconds, const MusicMaster* music);
    // What is sounding goes on.
    void Cancel();
    void BackToMenuMusic();
    // For a screen that goes: the menu's music takes the place of a song that was wished for here. The next screen may
    // have begun its own already, or have stopped the music.
    void End();

private:
    Orvel::AutoCancellationTokenSource _starting;
    Timer _waiting;
    Task<> _latest;
    std::string _sheetName; // of the latest song
};
