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
    PreBack, // can already be seen before the notes stop or move backwards, but is due after that
    Disable, // played by an assist
    Empty,   // stands for a slot without a sound, where the player chooses hit sounds
};

// One note on a lane. This class is for notes that are hit by a new touch; the derived classes are hit in other ways.
// Holds, stops and slider paths are chains of notes. While a chain is held, its first note, the head, stays on the
// judgement line. Each time the next note of the chain is reached, the head takes its place.
class Note : public Component, public SoflanTimeContainer {
public:
    // The song of a medley to which the note belongs, counted from 0. Always 0 in other lives.
    int Section = 0;
    // `Data.Prev` and `Data.Next` are always null. The chain is linked by the member Next of this class.
    NoteData Data;
    Ref<::Lane> Lane;
    Ref<Note> Next;
    // The strip that is drawn between this note and Next.
    Ref<NoteLine> Line;
    // Notes that are due at the same time have the same number. 0 when no other note is due with this one.
    int DoubleLineId = 0;
    Ref<::DoubleLine> DoubleLine;
    // The finger that has hit it.
    int FingerId = -1;
    Wired<Transform> ScaleObject{this, "ScaleObject"};

    // Chooses the tint of the note, and leaves the note inactive. A preview needs neither `soflanManager` nor `clock`.
    void Initialize(NotesContainer& container, const NoteTimeManager* soflanManager = nullptr,
                    Ref<SoflanTimeContainer> clock = nullptr);
    // Changes to the second picture, if the skin has one. It shows a scratch that points up, or a point in the middle
    // of a slider path.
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
    // Called on the head when the next note of its chain, `target`, has been reached. The head takes over the time, the
    // lane and the rest of the chain.
    void CopyFrom(const Note& target);
    void SetOriginalMaterial();
    Color GetColor() const;

    // In seconds. Positive while the note is not yet due.
    float RemainingTime() const { return Time - _clock->Time; }
    bool IsPassedMissTime() const { return RemainingTime() < -LiveConfig::Instance().MissTime(); }
    // True from half a frame before the note is due.
    bool IsPassedJustTime() const { return RemainingTime() < 1.0f / 120; }
    bool IsInGoodRange(Vector2 position) const;
    // How far the song has come on the way from this note to Next, from 0 to 1.
    float NextSoflanRate() const;
    // How this touch judges the note. None when the touch decides nothing.
    Evaluation GetEvaluation(const Touch& touch) const;

    bool IsAssisted() const;
    bool IsHeld() const { return _isHeld; }
    bool IsSlide() const { return Data.Traits().On == NoteTraits::Control::Slider; }
    bool IsTurntable() const { return Data.Traits().On == NoteTraits::Control::Turntable; }
    bool HasLoopSE() const { return Data.Traits().IsHold() && Data.Traits().HasNext(); }
    LiveSECategory SECategory() const;
    JudgedNote AsJudged() const;
    // The sound effect at the current time. Only for the head of a chain that is being held.
    EffectData GetEffect() const;

protected:
    virtual bool Accepts(TouchPhase phase) const { return phase == TouchPhase::Began; }

    std::vector<Ref<Sprite>> _renderers;
    // A part whose height follows the size of the notes, but whose width stays the same.
    Ref<Transform> _scaleYObject;

private:
    void SetMaterial(NotesContainer* container, NoteMaterialType type);

    Setting<std::shared_ptr<Picture>> _otherPicture{this, "_otherPicture"};
    Ref<SoflanTimeContainer> _clock;
    // The time at which a PreBack note changes to its original look. 0 means never.
    float _materialChangeTime = 0;
    bool _isHeld = false;
};

// Hit by a stroke on the turntable, not by a new touch.
class ScratchNote : public Note {
protected:
    bool Accepts(TouchPhase phase) const override { return phase == TouchPhase::Moved; }
};

// A note of a hold after the head. It is hit when the finger is on its lane at the right time. The last one can also be
// hit by lifting the finger.
class LongAfterNote : public Note {
protected:
    bool Accepts(TouchPhase phase) const override;
};

// Judged by the position of the slider, not by touches. A note with a direction is a flick.
class SlideNote : public Note {
public:
    // The arrow must point to the left. For a flick to the right, the note is mirrored.
    void AttachSlideArrow(Ref<Node> arrow);

protected:
    bool Accepts(TouchPhase) const override { return false; }
};
