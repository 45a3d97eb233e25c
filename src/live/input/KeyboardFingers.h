#pragma once

#include "engine/input/Key.h"

class InputManager;
class NoteManager;

// Makes fingers of the keyboard's keys, which are then judged like any others. Keys go by their place, named as on a
// US keyboard:
//
//     A S    D F Space J K    L ;        E R  or  U I
//     left   the five keys    right      the slider to the left and to the right
//     record                  record
class KeyboardFingers : public Component {
public:
    struct Binding {
        Key Place;
        int Value;
    };
    // With their lanes. A record has two, for quick scratches.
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
    // With their directions.
    static constexpr std::array<Binding, 4> SliderKeys{{{Key{'e'}, -1}, {Key{'r'}, 1}, {Key{'u'}, -1}, {Key{'i'}, 1}}};

protected:
    void OnWake() override;
    void OnDestroy() override;

private:
    struct LaneFinger {
        int Lane = 0;
        Vector2 Pixel;
        int Frames = 0; // in which it has been seen
        bool IsKeyUp = false;
    };

    struct SliderFinger {
        float Position = 0;
        float Goal = 0; // of the push that each press gives
        bool HasLanded = false;
    };

    void OnLaneKey(Binding key, bool isDown);
    void OnSliderKey(Binding key, bool isDown);
    void MoveFingers();
    // Tells whether it stays down.
    bool MoveLaneFinger(Key key, LaneFinger& finger) const;
    void MoveSliderFinger();

    Wired<InputManager> _inputManager{this, "_inputManager"};
    Wired<NoteManager> _noteManager{this, "_noteManager"};
    std::map<Key, LaneFinger> _laneFingers;
    std::optional<SliderFinger> _sliderFinger;
    // In the order in which they were pressed.
    std::vector<Binding> _heldSliderKeys;
};
