#pragma once

#include "engine/input/Touch.h"
#include "live/rules/LiveConfig.h"
#include "live/rules/NoteTimeManager.h"
#include "shared/objects/LiveSE.h"

class DoubleLine;
class NoteLine;
class NotesContainer;
struct EffectData;
struct JudgedNote;

namespace Engine {
class Picture;
class Sprite;
} // namespace Engine

enum class NoteMaterialType {
    Original,
    PreBack, // grey, because the notes will halt or run backwards before this note is due
    Disable, // played by an assist
    Empty,   // only in the settings of the hit sounds: stands for a touch that hits no note
};

// One note on a lane. This class itself is for notes that are hit by a new touch. Holds, stops and slider paths are
// chains of notes. While a chain is held, its first note, the head, stays on the judgement line. When the head reaches
// the next note of the chain, that note is destroyed, and the head takes its place.
class Note : public Component, public SoflanTimeContainer {
public:
    // The index of the song in a medley. Always 0 in other lives.
    int Section = 0;
    // `Data.Prev` and `Data.Next` are always null. The chain is linked by the member Next of this class.
    NoteData Data;
    Ref<::Lane> Lane;
    Ref<Note> Next;
    // The strip that is drawn between this note and Next.
    Ref<NoteLine> Line;
    // Notes that are due at the same time have the same id here. 0 when no other note is due at the same time.
    int DoubleLineId = 0;
    Ref<::DoubleLine> DoubleLine;
    // The id of the finger that has hit the note.
    int FingerId = -1;
    Wired<Transform> ScaleObject{this, "ScaleObject"};

    // Chooses the tint of the note, and makes the note inactive. In a preview, `soflanManager` and `clock` may be null.
    void Initialize(NotesContainer& container, const NoteTimeManager* soflanManager = nullptr,
                    Ref<SoflanTimeContainer> clock = nullptr);
    // Changes to the second picture of the skin, if there is one. The second picture of a scratch points up, and the
    // second picture of a slide note stands for a point in the middle of a path.
    void UseOtherPicture();
    // Activates the note and the rest of its chain.
    void Show();
    // Destroys the note and the rest of its chain.
    void Destroy();

    // Moves the note and the rest of its chain to their places at the current time.
    void UpdateDefault();
    // Moves the head of a chain that is being held. The head of a slider path is placed at `sliderX`, where the slider
    // is.
    void UpdateHolding(float sliderX);
    void SetScale(float rate);
    // Called on the head when `target`, the next note of its chain, has been reached. The head takes over the time and
    // the lane of `target`, and the rest of the chain.
    void CopyFrom(const Note& target);
    void SetOriginalMaterial();
    Color GetColor() const;

    // The time until the note is due, in seconds. Negative once the note is late.
    float RemainingTime() const { return Time - _clock->Time; }
    bool IsPassedMissTime() const { return RemainingTime() < -LiveConfig::Instance().MissTime(); }
    // True from half a frame before the note is due, at 60 frames per second.
    bool IsPassedJustTime() const { return RemainingTime() < 1.0f / 120; }
    bool IsInGoodRange(Vector2 position) const;
    // How far the song has come on the way from this note to Next, from 0 to 1. Measured in scroll time.
    float NextSoflanRate() const;
    // Judges the note by this touch. Returns None when the touch neither hits the note nor makes it a miss.
    Evaluation GetEvaluation(const Touch& touch) const;

    bool IsAssisted() const;
    bool IsHeld() const { return _isHeld; }
    bool IsSlide() const { return Data.Traits().On == NoteTraits::Control::Slider; }
    bool IsTurntable() const { return Data.Traits().On == NoteTraits::Control::Turntable; }
    bool HasLoopSE() const { return Data.Traits().IsHold() && Data.Traits().HasNext(); }
    LiveSECategory SECategory() const;
    JudgedNote AsJudged() const;
    // The effect that the note has on the music at this moment. Only for the head of a chain that is being held.
    EffectData GetEffect() const;

protected:
    virtual bool Accepts(TouchPhase phase) const { return phase == TouchPhase::Began; }

    std::vector<Ref<Sprite>> _renderers;
    // The arrow of a flick on the slider; null for all other notes. Its height follows the size of the notes, but its
    // width does not.
    Ref<Transform> _scaleYObject;

private:
    void SetMaterial(NotesContainer* container, NoteMaterialType type);

    Setting<std::shared_ptr<Picture>> _otherPicture{this, "_otherPicture"};
    Ref<SoflanTimeContainer> _clock;
    // The time at which a grey note (NoteMaterialType::PreBack) gets its normal colours. 0 for notes that are not grey.
    float _materialChangeTime = 0;
    bool _isHeld = false;
};

// Hit by a stroke on the turntable, not by a new touch.
class ScratchNote : public Note {
protected:
    bool Accepts(TouchPhase phase) const override { return phase == TouchPhase::Moved; }
};

// A note in a hold or a stop, except the head. To hit it, the finger that holds the chain must be on this note's lane
// when the note is due, or soon after. The last note of the chain can also be hit by lifting the finger.
class LongAfterNote : public Note {
protected:
    bool Accepts(TouchPhase phase) const override;
};

// Judged by the slider, not by touches. A note with a direction is a flick.
class SlideNote : public Note {
public:
    // `arrow` must point to the left. If the note is a flick to the right, the whole note is mirrored, and the arrow
    // with it.
    void AttachSlideArrow(Ref<Node> arrow);

protected:
    bool Accepts(TouchPhase) const override { return false; }
};
