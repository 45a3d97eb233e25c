#pragma once

#include "engine/input/Key.h"

class InputManager;
class NoteManager;

// Lets the player use a keyboard in lives. Each pressed lane key becomes a simulated finger, and all slider keys share
// one. Keys are identified by their place on the keyboard. The names below are those of a US keyboard:
//
//     A S              left record
//     D F Space J K    the five keys on the lanes
//     L ;              right record
//     E or U           slider to the left
//     R or I           slider to the right
class KeyboardFingers : public Component {
public:
    struct Binding {
        Key Place;
        int Value;
    };
    // The keys of the keyboard, each with the lane that it plays. The lanes 0 and 6 are the records. They have two keys
    // each, so that the player can scratch quickly.
    static constexpr std::array<Binding, 9> LaneKeys{{
        {Key{'a'}, 0},
        {Key{'s'}, 0},
        {Key{'d'}, 1},
        {Key{'f'}, 2},
        {Key::Space, 3},
        {Key{'j'}, 4},
        {Key{'k'}, 5},
        {Key{'l'}, 6},
        {Key{';'}, 6},
    }};
    // The keys with the direction in which they move the slider: -1 is left, 1 is right.
    static constexpr std::array<Binding, 4> SliderKeys{{{Key{'e'}, -1}, {Key{'r'}, 1}, {Key{'u'}, -1}, {Key{'i'}, 1}}};

protected:
    void OnWake() override;
    void OnDestroy() override;

private:
    struct LaneFinger {
        int Lane = 0;
        Vector2 Pixel;
        int Frames = 0; // number of frames since the finger went down
        bool IsKeyUp = false;
    };

    struct SliderFinger {
        float Position = 0;
        float Goal = 0; // the position to which the last key press moves the slider
        bool HasLanded = false;
    };

    void OnLaneKey(Binding key, bool isDown);
    void OnSliderKey(Binding key, bool isDown);
    void MoveFingers();
    // Moves the simulated finger of a lane key, once per frame. On a record, the finger makes one scratch for each
    // press of the key. This function lifts the finger when the scratch is complete and the key is up. On other lanes,
    // OnLaneKey() lifts the finger. Returns whether the finger is still down.
    bool MoveLaneFinger(Key key, LaneFinger& finger) const;
    void MoveSliderFinger();

    Wired<InputManager> _inputManager{this, "_inputManager"};
    Wired<NoteManager> _noteManager{this, "_noteManager"};
    std::map<Key, LaneFinger> _laneFingers;
    std::optional<SliderFinger> _sliderFinger;
    // The slider keys that are down, in the order in which they were pressed.
    std::vector<Binding> _heldSliderKeys;
};
