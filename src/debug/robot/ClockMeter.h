#pragma once

class SoundManager;

// Measures how well a live keeps time: whether its clock advances by each frame's length, which is what keeps the
// notes from trembling, and whether it stays with the samples that are heard. It tells something only in real time.
// Where a medley's tempo glides, the clock rightly follows the song, and that counts as off here.
class ClockMeter : public Owner {
public:
    explicit ClockMeter(Ref<SoundManager> music);

    // "clock ms off the frame p99 0.84 worst 1.2, off the sound worst 0.9; 0 steps back"
    std::string Report() const;

private:
    struct Reading {
        double Clock, AheadOfSound;
    };

    void Measure();

    Ref<SoundManager> _music;
    // Since the music last started.
    std::optional<Reading> _first, _last;
    std::vector<double> _offTheFrameMs;
    double _offTheSoundMs = 0;
    int _stepsBack = 0;
};
