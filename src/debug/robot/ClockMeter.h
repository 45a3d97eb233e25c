#pragma once

#include "debug/robot/SongEar.h"

class NoteManager;
class SoundManager;

// Measures how well a live keeps time: whether its clock advances by each frame's length, which is what keeps the
// notes from trembling, and whether it tells the moment of the song that is heard. It means something only in real
// time. In a medley's transitions the clock follows a song whose tempo glides, so those are not counted.
class ClockMeter : public Owner {
public:
    ClockMeter(Ref<SoundManager> music, Ref<NoteManager> notes);

    // "clock ms off the frame p99 0.84 worst 1.2, off the sound p99 0.1 worst 0.2 in 231 places, 2 starts; 0 steps
    // back"
    std::string Report() const;

private:
    void Measure();

    Ref<SoundManager> _music;
    Ref<NoteManager> _notes;
    SongEar _ear;
    int _section = 0;
    bool _isInTransition = false;
    // Since the music last started.
    std::optional<double> _start, _last;
    double _lastListening = 0;
    std::vector<double> _offTheFrameMs;
    int _starts = 0;
    int _stepsBack = 0;
};
