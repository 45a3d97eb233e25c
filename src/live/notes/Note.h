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
    PreBack, // seen before a halt or a rewind, and not yet to be hit
    Disable, // played by an assist
    Empty,   // of a slot without a sound, where hit sounds are chosen
};

// One note on a lane; this plain kind is hit by a new touch. Holds, stops and slider paths are chains of notes, of
// which the head stays on the judgement line while it is held and takes the place of each point that it reaches.
class Note : public Component, public SoflanTimeContainer {
public:
    // Which song of a medley it belongs to.
    int Section = 0;
    // Its links are not set: the chain is made of Next.
    NoteData Data;
    Ref<::Lane> Lane;
    Ref<Note> Next;
    // The strip that leads to Next.
    Ref<NoteLine> Line;
    // Notes of the same moment share a number above 0.
    int DoubleLineId = 0;
    Ref<::DoubleLine> DoubleLine;
    // The finger that has hit it.
    int FingerId = -1;
    Wired<Transform> ScaleObject{this, "ScaleObject"};

    // Chooses its tint and leaves it inactive. A preview has neither a clock nor a map.
    void Initialize(NotesContainer& container, const NoteTimeManager* soflanManager = nullptr,
                    Ref<SoflanTimeContainer> clock = nullptr);
    // Its second picture, where the skin has one: a scratch that points up, a dot on the way of a path.
    void UseOtherPicture();
    // Activates it with its chain.
    void Show();
    // Takes its chain along.
    void Destroy();

    // Puts it and its chain where the clock says.
    void UpdateDefault();
    // For a head that is held; that of a path stands where the slider does.
    void UpdateHolding(float sliderX);
    void SetScale(float rate);
    // The held head has reached this point of its chain.
    void CopyFrom(const Note& target);
    void SetOriginalMaterial();
    Color GetColor() const;

    // Positive before its time.
    float RemainingTime() const { return Time - _clock->Time; }
    bool IsPassedMissTime() const { return RemainingTime() < -LiveConfig::Instance().MissTime(); }
    // From half a frame before its time on.
    bool IsPassedJustTime() const { return RemainingTime() < 1.0f / 120; }
    bool IsInGoodRange(Vector2 position) const;
    // From 0 to 1 on the way to Next.
    float NextSoflanRate() const;
    // None while the touch decides nothing.
    Evaluation GetEvaluation(const Touch& touch) const;

    bool IsAssisted() const;
    bool IsHeld() const { return _isHeld; }
    bool IsSlide() const { return Data.Traits().On == NoteTraits::Control::Slider; }
    bool IsTurntable() const { return Data.Traits().On == NoteTraits::Control::Turntable; }
    bool HasLoopSE() const { return Data.Traits().IsHold() && Data.Traits().LeadsOn(); }
    LiveSECategory SECategory() const;
    JudgedNote AsJudged() const;
    // Of a head that is held.
    EffectData GetEffect() const;

protected:
    virtual bool Accepts(TouchPhase phase) const { return phase == TouchPhase::Began; }

    std::vector<Ref<Sprite>> _renderers;
    // A part that keeps its width whatever the size of notes is.
    Ref<Transform> _scaleYObject;

private:
    void SetMaterial(NotesContainer* container, NoteMaterialType type);

    Setting<std::shared_ptr<Picture>> _otherPicture{this, "_otherPicture"};
    Ref<SoflanTimeContainer> _clock;
    // When a PreBack note gets its own look; 0 for never.
    float _materialChangeTime = 0;
    bool _isHeld = false;
};

// Hit by a stroke, not by a touch.
class ScratchNote : public Note {
protected:
    bool Accepts(TouchPhase phase) const override { return phase == TouchPhase::Moved; }
};

// A point of a hold after the first: the finger only has to be there. The last one also takes a release.
class LongAfterNote : public Note {
protected:
    bool Accepts(TouchPhase phase) const override;
};

// Judged by the slider alone. With a direction it is a flick.
class SlideNote : public Note {
public:
    // The arrow is drawn pointing left.
    void AttachSlideArrow(Ref<Node> arrow);

protected:
    bool Accepts(TouchPhase) const override { return false; }
};
