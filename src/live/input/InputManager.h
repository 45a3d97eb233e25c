#pragma once

#include "live/input/TouchInput.h"
#include "live/rules/LiveConfig.h"

class Note;
class NoteManager;
class SoundManager;

// Judges the touches in a live: which finger moves the slider, which note each finger hits, and how held notes go on.
class InputManager : public Component {
public:
    // The width of one lane, in the units of the lanes' nodes.
    static constexpr float LaneToObject = 2.08616f;
    static constexpr float FirstSliderLane = 1;
    static constexpr float LastSliderLane = 5;

    // Raised with the lane when a tap or a scratch has hit no note.
    Event<Ref<Lane>> OnEmptyTouch;

    // Call it when the notes have been created.
    void Initialize(Ref<NoteManager> noteManager, Ref<SoundManager> soundManager);
    void Reset();
    // Call it once in each frame of the live.
    void UpdateStatus();
    // Judges the next point of a chain of notes that is being held. Returns Evaluation::None as long as the point is
    // neither hit nor missed.
    Evaluation EvaluateHolding(const Note& head);
    // Three bytes for each tap or scratch that has hit a note, as HitLog.h describes.
    const Bytes& GetLogs() const { return _logs; }

    bool IsHoldingSlider() const { return _isHoldingSlider; }
    // The lane position of the slider: a lane id with a fraction, so 1.5 lies between the lanes 1 and 2.
    float SliderPosition() const { return _sliderPosition; }
    static float ToObjectX(float lanePosition) { return (lanePosition - LiveConfig::CenterLaneId) * LaneToObject; }
    float SliderObjectPositionX() const { return ToObjectX(_sliderPosition); }
    void HoldSliderAt(float lanePosition);
    void ReleaseSlider() { _isHoldingSlider = false; }

private:
    static constexpr int NoFinger = -1;

    void ForgetFormerFingers();
    void FireAssistedNotes();
    void HandleTouch(const Touch& touch, bool songGoesOn);
    void DragSliderTo(float lanePosition);
    bool TakesSlider(const Touch& touch) const;
    bool IsTap(const Touch& touch) const;
    bool IsOnHeldSlide(const Touch& touch) const;
    bool IsNearPath(const Touch& touch) const;
    Ref<Note> NearestNote(Vector2 position) const;
    void OnTouchOrScratch(const Touch& touch);
    // The nearest of the lanes that a touch at this position hits. Null when it hits none.
    static Ref<Lane> NearestLane(Vector2 position);
    void Empty(const Touch& touch, Ref<Lane> lane);
    void MoveSliderAutomatically();
    void FireSliderNote();
    Evaluation EvaluateSlideHolding(const Note& note);
    bool WaitsForSlider(const Note& note) const;
    // The first three displayed notes. NearestNote() and FireSliderNote() ignore all later notes.
    std::span<const Ref<Note>> NextNotes() const;

    Ref<NoteManager> _noteManager;
    Ref<SoundManager> _soundManager;
    TouchInput _touchInput;
    // Fingers that went down on a key and hit a note there. Until they go down again, they can hold this note, but
    // cannot hit another one or take the slider.
    std::set<int> _touchedFingerIds;
    // Whether the song was playing in the latest call of UpdateStatus().
    bool _isPlaying = false;
    Bytes _logs;

    int _sliderFingerId = NoFinger;
    bool _isHoldingSlider = false;
    float _sliderPosition = LiveConfig::CenterLaneId;
    float _sliderSpeed = 0; // lanes per second; keeps its last value when no finger holds the slider
    // The due time of the slider note that was hit last. Minus infinity before the first hit.
    float _lastSlideTime = -std::numeric_limits<float>::infinity();
    // The lane to which the slider moves when no more slider notes follow in the live.
    int _finishSliderLaneId = LiveConfig::CenterLaneId;
};
