#pragma once

#include "live/input/TouchInput.h"
#include "live/rules/LiveConfig.h"

class Note;
class NoteManager;
class SoundManager;

// Decides what the fingers do in a live: which one has the slider, which note each hits, and how holds go on.
class InputManager : public Component {
public:
    // Units across the lanes for one lane.
    static constexpr float LaneToObject = 2.08616f;
    static constexpr float FirstSliderLane = 1;
    static constexpr float LastSliderLane = 5;

    // With the lane of a tap or a scratch that has hit nothing.
    Event<Ref<Lane>> OnEmptyTouch;

    // When the notes have been made.
    void Initialize(Ref<NoteManager> noteManager, Ref<SoundManager> soundManager);
    void Reset();
    // Once in each frame of the loop.
    void UpdateStatus();
    // How the next point of a held chain is judged; None while that is open.
    Evaluation EvaluateHolding(const Note& head);
    // Three bytes for each touch that has hit a note.
    const Bytes& GetLogs() const { return _logs; }

    bool IsHoldingSlider() const { return _isHoldingSlider; }
    // Counted like lane ids.
    float SliderPosition() const { return _sliderPosition; }
    static float ToObjectX(float lanePosition) { return (lanePosition - LiveConfig::CenterLaneId) * LaneToObject; }
    float SliderObjectPositionX() const { return ToObjectX(_sliderPosition); }
    void HoldSliderAt(float lanePosition);
    void ReleaseSlider() { _isHoldingSlider = false; }

private:
    static constexpr int NoFinger = -1;

    void FireAssistedNotes();
    bool TakesSlider(const Touch& touch, float lanePosition) const;
    bool IsTap(const Touch& touch, float lanePosition) const;
    void OnTouchOrScratch(const Touch& touch);
    // Of those that a touch there hits; null beside all of them.
    static Ref<Lane> NearestLane(Vector2 position);
    void Empty(const Touch& touch, Ref<Lane> lane);
    void MoveSliderAutomatically();
    void FireSliderNote();
    Evaluation EvaluateSlideHolding(const Note& note);
    bool WaitsForSlider(const Note& note) const;
    // The displayed notes that the slider is asked about.
    std::span<const Ref<Note>> NearestNotes() const;

    Ref<NoteManager> _noteManager;
    Ref<SoundManager> _soundManager;
    TouchInput _touchInput;
    // Fingers whose landing has hit a key's note do nothing more until they land again.
    std::set<int> _touchedFingerIds;
    // Since the last frame that was judged, and before the first.
    bool _songStood = true;
    Bytes _logs;

    int _sliderFingerId = NoFinger;
    bool _isHoldingSlider = false;
    float _sliderPosition = LiveConfig::CenterLaneId;
    float _sliderSpeed = 0; // lanes a second
    float _lastSlideTime = -99999;
    // Where the slider rests after the last path.
    int _finishSliderLaneId = LiveConfig::CenterLaneId;
};
