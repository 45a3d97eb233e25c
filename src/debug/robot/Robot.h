#pragma once

#include "debug/robot/Performer.h"

class NoteManager;
class SoundManager;

// Plays every live that opens while this object exists. It looks at the notes and the song's clock, as a player would,
// and acts only through the engine's RawInput. So the game judges it like a player.
class Robot : public Owner {
public:
    enum class Hands { Touch, Keys };

    struct Style {
        Robot::Hands Hands = Hands::Touch;
        // Negative is early.
        int LateMs = 0;
        // Only as exact as a good player: each gesture is up to 30 ms and a third of a lane off.
        bool IsHuman = false;
    };

    explicit Robot(Style style);

    bool IsPlaying() const;
    // The highest number of gestures that were under way at the same time.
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
