#pragma once

#include "debug/robot/SongEar.h"

class NoteManager;
class SoundManager;

// Measures how exact the clock of a live is. In each frame, the clock should advance by the length of the frame,
// otherwise the notes tremble. And it should tell the position in the song that is heard at that moment.
//
// The results mean something only in real time, not with the stepped clock. The transitions of a medley do not count,
// because there the clock follows a song whose tempo changes gradually.
class ClockMeter : public Owner {
public:
    ClockMeter(Ref<SoundManager> music, Ref<NoteManager> notes);

    // Returns for example "clock ms off the frame p99 0.84 worst 1.2, off the sound p99 0.1 worst 0.2 in 231 places, 2
    // starts; 0 steps back".
    std::string Report() const;

private:
    void Measure();

    Ref<SoundManager> _music;
    Ref<NoteManager> _notes;
    SongEar _ear;
    int _section = 0;
    bool _isInTransition = false;
    // The live's clock when the music last started, and in the last frame. Both are empty while the music is paused.
    std::optional<double> _start, _last;
    double _lastListening = 0;
    std::vector<double> _offTheFrameMs;
    int _starts = 0;
    int _stepsBack = 0;
};
