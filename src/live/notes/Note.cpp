#include "live/notes/Note.h"

#include "core/Numbers.h"
#include "engine/canvas/Transform.h"
#include "engine/graphics/world/Sprite.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "live/notes/DoubleLine.h"
#include "live/notes/NoteLine.h"
#include "live/notes/NotesContainer.h"
#include "live/rules/LiveModel.h"
#include "live/sound/SoundEffect.h"

REGISTER_COMPONENT(Note);
REGISTER_COMPONENT(ScratchNote, Note);
REGISTER_COMPONENT(LongAfterNote, Note);
REGISTER_COMPONENT(SlideNote, Note);

void Note::Initialize(NotesContainer& container, const NoteTimeManager* soflanManager, Ref<SoflanTimeContainer> clock)
{
    _clock = clock;
    _renderers = GetNode()->FindAll<Sprite>(WithInactive);
    if (Data.IsEmptyForLiveSESetting) {
        SetMaterial(&container, NoteMaterialType::Empty);
    } else if (IsAssisted()) {
        SetMaterial(&container, NoteMaterialType::Disable);
    } else if (soflanManager && Lane->Soflanable) {
        _materialChangeTime = soflanManager->GetLastMinus(Time);
        if (_materialChangeTime > 0)
            SetMaterial(&container, NoteMaterialType::PreBack);
    }
    SetActive(false);
}

void Note::UseOtherPicture()
{
    if (*_otherPicture)
        ScaleObject->GetNode()->Find<Sprite>(WithInactive)->SetPicture(_otherPicture);
}

void Note::Show()
{
    for (Note* note = this; note; note = note->Next.Get()) {
        note->SetActive(true);
        if (note->Line)
            note->Line->SetActive(true);
        if (note->DoubleLine)
            note->DoubleLine->SetActive(true);
    }
}

void Note::Destroy()
{
    for (Ref<Note> note = this; note;) {
        const Ref<Note> next = note->Next;
        Engine::Destroy(note->Line);
        // A double line normally destroys itself when one of its notes is gone. But a line that was never shown is not
        // updated, so it has to be destroyed here.
        Engine::Destroy(note->DoubleLine);
        Engine::Destroy(note);
        note = next;
    }
}

void Note::UpdateDefault()
{
    const SoflanTimeContainer& clock = *_clock;
    for (Note* note = this; note; note = note->Next.Get()) {
        const float rate = note->Lane->GetRate(clock, *note);
        note->GetTransform()->SetLocalPosition(note->Lane->Position->LerpUnclamped(rate));
        note->SetScale(rate);
        if (note->_materialChangeTime > 0 && note->_materialChangeTime < clock.Time)
            note->SetOriginalMaterial();
    }

    // A note that has passed the judgement line can still be hit for a moment. During this moment it fades to a dull
    // colour.
    constexpr Color Dull{0.4f, 0.4f, 0.5f, 0.5f};
    const float lateness = InverseLerp(0.025f, LiveConfig::Instance().MissTime(), -RemainingTime());
    _renderers.front()->SetTint(Lerp(Color::White, Dull, lateness));
}

void Note::UpdateHolding(float sliderX)
{
    _isHeld = true;
    _renderers.front()->SetTint(Color::White);
    Vector3 position = Lerp(Lane->Position->From, Next->Lane->Position->From, NextSoflanRate());
    if (IsSlide())
        position.x = sliderX;
    GetTransform()->SetLocalPosition(position);
    Next->UpdateDefault();
}

void Note::SetScale(float rate)
{
    const Option& option = Option::Current();
    // The later notes of a chain can be beyond the far end of their lane, where the rate is above 1. There they keep
    // the size that they have at the far end.
    Vector3 scale = Lane->Scale->LerpUnclamped(std::min(rate, 1.0f)) * option.NoteSize;
    // When the player widens the lanes, the notes become wider with them. Only the height has to be adapted here.
    scale.y *= option.LaneScale();
    ScaleObject->SetScale(scale);
    if (_scaleYObject)
        _scaleYObject->SetScale({1, scale.y, 1});
}

void Note::CopyFrom(const Note& target)
{
    Next = target.Next;
    Line->SetTail(Next->GetTransform());
    Time = target.Time;
    SoflanTime = target.SoflanTime;
    Lane = target.Lane;
    DoubleLineId = target.DoubleLineId;
    DoubleLine = target.DoubleLine;
    Data.LaneId = target.Data.LaneId;
    Data.EffectParameter = target.Data.EffectParameter;
    if (target.Data.EffectType > 0)
        Data.EffectType = target.Data.EffectType;
}

void Note::SetOriginalMaterial()
{
    _materialChangeTime = 0;
    SetMaterial(nullptr, NoteMaterialType::Original);
}

void Note::SetMaterial(NotesContainer* container, NoteMaterialType type)
{
    for (const Ref<Sprite>& renderer : _renderers)
        renderer->SetMaterial(container ? container->GetMaterial(type) : nullptr);
}

Color Note::GetColor() const
{
    return NotesContainer::ColorOf(_renderers.front()->GetMaterial());
}

bool Note::IsInGoodRange(Vector2 position) const
{
    return std::abs(RemainingTime()) < LiveConfig::Instance().BadTime() && Lane->IsTarget(position);
}

float Note::NextSoflanRate() const
{
    return InverseLerp(SoflanTime, Next->SoflanTime, _clock->SoflanTime);
}

Evaluation Note::GetEvaluation(const Touch& touch) const
{
    if (Accepts(touch.phase) && Lane->IsTarget(touch.position))
        return LiveConfig::Instance().GetEvaluation(RemainingTime());
    return touch.IsOver() || IsPassedMissTime() ? Evaluation::Miss : Evaluation::None;
}

bool Note::IsAssisted() const
{
    const AssistOption& assists = AssistOption::Current();
    return IsTurntable() ? assists.Scratch : IsSlide() ? assists.Slider : assists.Tap;
}

LiveSECategory Note::SECategory() const
{
    if (IsTurntable())
        return LiveSECategory::Scratch;
    if (IsSlide() && Data.Direction != 0)
        return LiveSECategory::SliderFlick;
    return Data.Type == NoteType::Tap1 ? LiveSECategory::Tap1 : LiveSECategory::Tap2;
}

JudgedNote Note::AsJudged() const
{
    return {Data.Type, IsAssisted(), RemainingTime()};
}

EffectData Note::GetEffect() const
{
    const float progress = Lane == Next->Lane ? InverseLerp(Time, Next->Time, _clock->Time)
                                              : InverseLerp(Lane->Position->From.x, Next->Lane->Position->From.x,
                                                            GetTransform()->LocalPosition().x);
    return {Data.EffectType, Lerp(Data.EffectParameter, Next->Data.EffectParameter, progress), Next.Id()};
}

bool LongAfterNote::Accepts(TouchPhase phase) const
{
    switch (phase) {
    case TouchPhase::Began:
        return false;
    case TouchPhase::Moved:
    case TouchPhase::Stationary:
        return IsPassedJustTime();
    default:
        return !Next;
    }
}

void SlideNote::AttachSlideArrow(Ref<Node> arrow)
{
    arrow->SetParent(GetNode());
    _scaleYObject = arrow->GetTransform();
    _scaleYObject->SetLocalPosition({});
    if (Data.Direction > 0)
        GetTransform()->SetScale({-1, 1, 1});
}
