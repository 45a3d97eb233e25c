#pragma once

#include "debug/robot/Performer.h"

class NoteManager;
class SoundManager;

// Plays every live that opens while it lives. It reads the notes and hears the clock, as a player would, and acts only
// through the engine's raw input.
class Robot : public Owner {
public:
    enum class Hands { Touch, Keys };

    struct Style {
        Robot::Hands Hands = Hands::Touch;
        // Negative is early.
        int LateMs = 0;
        // As exact as a good player: each time up to 30 ms and a third of a lane off.
        bool IsHuman = false;
    };

    explicit Robot(Style style);

    // Whether a song is running.
    bool IsPlaying() const;
    // The most gestures that were under way at once.
    std::size_t MostThumbs() const { return _mostThumbs; }

private:
    void LookForLive();
    void ReadChart();
    void BlurAims();
    void Act();

    Style _style;
    Ref<NoteManager> _notes;
    Ref<SoundManager> _music;
    std::deque<Gesture> _coming;
    std::set<Key> _heldKeys;
    std::vector<std::unique_ptr<Performer>> _underWay;
    std::size_t _mostThumbs = 0;
};
