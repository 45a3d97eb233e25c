#pragma once

#include "debug/robot/SongEar.h"

class NoteManager;
class SoundManager;

// Measures how exact the clock of a live is. In each frame, the clock should advance by the length of the frame,
// otherwise the notes tremble. And it should tell the position in the song that is heard at that moment.
//
// The results mean something only in real time, not with the stepped clock. In the transitions of a medley, the tempo
// of the song changes gradually, so the clock may advance by more or less than the length of the frame. There, the
// meter only counts how often the clock goes back.
class ClockMeter : public Owner {
public:
    ClockMeter(Ref<SoundManager> music, Ref<NoteManager> notes);

    // Returns one line with the results. They tell how many milliseconds the clock's steps differ from the length of
    // the frames, and how far the clock is from what is heard. They also tell how often the music has started, and how
    // often the clock has gone back.
    std::string Report() const;

private:
    void Measure();

    Ref<SoundManager> _music;
    Ref<NoteManager> _notes;
    SongEar _ear;
    int _section = 0;
    bool _isInTransition = false;
    // `_start` is what the live's clock showed when the music last started, and `_last` is what it showed in the
    // previous frame. Both are empty while the music is paused.
    std::optional<double> _start, _last;
    double _lastListening = 0;
    std::vector<double> _offTheFrameMs;
    int _starts = 0;
    int _stepsBack = 0;
};
