#include "live/input/InputManager.h"

#include "engine/app/Clock.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "live/input/HitLog.h"
#include "live/input/PlayArea.h"
#include "live/notes/NoteManager.h"
#include "live/sound/SoundManager.h"

#include <ranges>

REGISTER_COMPONENT(InputManager);

namespace {

float SliderPositionUnder(const Touch& touch)
{
    return Clamp(PlayArea::LaneAt(touch.position.x), InputManager::FirstSliderLane, InputManager::LastSliderLane);
}

Ref<Note> FirstSlideOf(const auto& notes)
{
    const auto slide = std::ranges::find_if(notes, &Note::IsSlide);
    return slide == notes.end() ? nullptr : *slide;
}

float Distance(const Ref<Lane>& lane, Vector2 position)
{
    return std::abs(lane->CenterX - position.x);
}

} // namespace

void InputManager::Initialize(Ref<NoteManager> noteManager, Ref<SoundManager> soundManager)
{
    _noteManager = noteManager;
    _soundManager = soundManager;

    const auto& notes = noteManager->WaitingNotes();
    _logs.reserve(3 * notes.size());
    if (const Ref<Note> first = FirstSlideOf(notes)) {
        _sliderPosition = static_cast<float>(first->Data.LaneId);
        Ref<Note> last = FirstSlideOf(notes | std::views::reverse);
        while (last->Next)
            last = last->Next;
        _finishSliderLaneId = last->Data.LaneId + last->Data.Direction;
    }
}

void InputManager::Reset()
{
    _logs.clear();
    _touchedFingerIds.clear();
    _touchInput.Reset();
}

void InputManager::HoldSliderAt(float lanePosition)
{
    _sliderPosition = lanePosition;
    _isHoldingSlider = true;
}

void InputManager::UpdateStatus()
{
    _touchInput.Update(_soundManager->Time);
    ForgetFormerFingers();
    const bool wasPlaying = std::exchange(_isPlaying, _soundManager->IsPlaying());
    if (!_isPlaying)
        return;

    FireAssistedNotes();
    for (const auto& [id, touch] : _touchInput.Current())
        HandleTouch(touch, !wasPlaying);
    if (_sliderFingerId == NoFinger)
        ReleaseSlider();
    MoveSliderAutomatically();
    FireSliderNote();
}

// Forgets what is stored about lifted fingers, because a new finger can get the id of a lifted one. Otherwise the new
// finger would be ignored, or would move the slider. This function must also be called during a pause.
void InputManager::ForgetFormerFingers()
{
    const TouchInput::Touches& touches = _touchInput.Current();
    for (const auto& [id, touch] : touches) {
        if (touch.phase == TouchPhase::Began)
            _touchedFingerIds.erase(id);
    }
    if (const auto finger = touches.find(_sliderFingerId); finger == touches.end() || finger->second.IsOver())
        _sliderFingerId = NoFinger;
}

void InputManager::FireAssistedNotes()
{
    const NoteManager::Notes& notes = _noteManager->DisplayNotes();
    for (std::size_t index = 0; index < notes.size() && notes[index]->IsPassedJustTime();) {
        if (notes[index]->IsAssisted())
            _noteManager->FireNote(notes[index], Evaluation::JustPerfect);
        else
            ++index;
    }
}

// Lets a finger move the slider, or else hit a note. `songGoesOn` is true in the first frame of the song and in the
// first frame after a pause.
void InputManager::HandleTouch(const Touch& touch, bool songGoesOn)
{
    // A finger does nothing more while it holds a note, or after it has hit a note on a key.
    if (_touchedFingerIds.contains(touch.id)
        || std::ranges::count(_noteManager->HoldingNotes(), touch.id, &Note::FingerId) > 0)
        return;

    // When the song goes on after a pause, fingers that are already down count as new. So a finger that was put on the
    // slider during the pause takes the slider now.
    const bool isNew = touch.phase == TouchPhase::Began || (songGoesOn && !touch.IsOver());
    if (isNew && TakesSlider(touch)) {
        _sliderFingerId = touch.id;
        // The slider jumps to the new finger before its speed is measured, so that the jump does not count as a flick.
        _sliderPosition = SliderPositionUnder(touch);
    }
    if (touch.id == _sliderFingerId)
        DragSliderTo(SliderPositionUnder(touch));
    else if (touch.phase == TouchPhase::Began || touch.phase == TouchPhase::Moved)
        OnTouchOrScratch(touch);
}

void InputManager::DragSliderTo(float lanePosition)
{
    _sliderSpeed = Clock::Delta() > 0 ? (lanePosition - _sliderPosition) / Clock::Delta() : 0;
    HoldSliderAt(lanePosition);
}

bool InputManager::TakesSlider(const Touch& touch) const
{
    // The slider can be taken between these two positions in the play area.
    constexpr float Left = 0.2f;
    constexpr float Right = 0.8f;
    const bool isInMiddle = Left <= touch.position.x && touch.position.x <= Right;
    return _sliderFingerId == NoFinger && isInMiddle && !IsTap(touch);
}

// Whether a new touch is meant for one of the keys on the lanes, and not for the slider. Keys and slider overlap in the
// middle of the screen. If the player has not chosen to separate them by height, the notes near the touch decide.
bool InputManager::IsTap(const Touch& touch) const
{
    const AssistOption& assists = AssistOption::Current();
    const bool isAboveBorder = touch.position.y > Option::Current().TapSlideBorder();
    if (assists.Slider)
        return true;
    // A touch with a key is a finger that KeyboardFingers simulates. It is above the border for a lane key, and below
    // the border for a slider key.
    if (touch.key != Key::None)
        return isAboveBorder;
    if (assists.Tap && assists.Scratch)
        return false;
    // In two cases, only the height of the touch decides whether it is for the keys or for the slider: if the player
    // has chosen to separate them by height, and if the finger was already down when the song started or went on after
    // a pause.
    if (touch.phase != TouchPhase::Began || Option::Current().EvaluationType == EvaluationType::Separated)
        return isAboveBorder;

    if (IsOnHeldSlide(touch))
        return false;
    if (const Ref<Note> nearest = NearestNote(touch.position))
        return !nearest->IsSlide();
    return isAboveBorder && !IsNearPath(touch);
}

bool InputManager::IsOnHeldSlide(const Touch& touch) const
{
    const Ref<Note> held = _noteManager->HeldSlide();
    return held && held->IsInGoodRange(touch.position) && held->Lane == NearestLane(touch.position)
           && held->Lane != held->Next->Lane;
}

// Whether the touch is near the slider path that is being held. Also true just after a slider note has been hit.
bool InputManager::IsNearPath(const Touch& touch) const
{
    constexpr float JustEndedSeconds = 0.15f;
    if (std::abs(_lastSlideTime - _soundManager->Time) <= JustEndedSeconds)
        return true;
    const Ref<Note> held = _noteManager->HeldSlide();
    return held
           && (held->Next->IsInGoodRange(touch.position) || std::abs(_sliderPosition - SliderPositionUnder(touch)) < 1);
}

// Returns the note of NextNotes() that is nearest to this position, or null if none of them can be hit there now. When
// a key note and a slider note are on the same lane, returns the key note.
Ref<Note> InputManager::NearestNote(Vector2 position) const
{
    Ref<Note> nearest;
    for (const Ref<Note>& note : NextNotes()) {
        if (note->IsAssisted() || !note->IsInGoodRange(position))
            continue;
        if (!nearest || Distance(note->Lane, position) < Distance(nearest->Lane, position)
            || (note->Lane == nearest->Lane && !note->IsSlide()))
            nearest = note;
    }
    return nearest;
}

void InputManager::OnTouchOrScratch(const Touch& touch)
{
    const bool isNewTouch = touch.phase == TouchPhase::Began;
    const Ref<Lane> lane = NearestLane(touch.position);
    // Finds the earliest note that this touch can hit. When several notes are due at the same time, finds the nearest
    // of them, because the touch areas of the lanes may overlap.
    Ref<Note> hit;
    for (const Ref<Note>& note : _noteManager->DisplayNotes()) {
        if (hit && note->Time > hit->Time)
            break;
        if (note->IsAssisted())
            continue;
        // When a scratch is due on a turntable, a finger that goes down there is about to make this scratch. So it must
        // not hit the stop note behind the scratch, or a note on the next lane.
        if (isNewTouch && note.As<ScratchNote>() && note->Lane == lane
            && IsConnected(LiveConfig::Instance().GetEvaluation(note->RemainingTime())))
            return;
        if (note->GetEvaluation(touch) < Evaluation::Miss
            && (!hit || Distance(note->Lane, touch.position) < Distance(hit->Lane, touch.position)))
            hit = note;
    }
    if (!hit)
        return Empty(touch, lane);

    hit->FingerId = touch.id;
    // After hitting a note on a key, a finger is ignored until it goes down again. This does not apply to turntables,
    // where the same finger may go on to scratch. Only the lanes of the turntables are not Soflanable.
    if (isNewTouch && lane->Soflanable && !hit->IsTurntable())
        _touchedFingerIds.insert(touch.id);
    AppendToHitLog(_logs, _soundManager->Time, touch.position.x, isNewTouch);
    _noteManager->FireNote(hit, hit->GetEvaluation(touch));
}

Ref<Lane> InputManager::NearestLane(Vector2 position)
{
    Ref<Lane> nearest;
    for (const Ref<Lane>& lane : LiveConfig::Instance().Lanes()) {
        if (lane->IsTarget(position) && (!nearest || Distance(lane, position) < Distance(nearest, position)))
            nearest = lane;
    }
    return nearest;
}

// Call this when a touch has hit no note. If the touch is a tap on a key or a scratch on a turntable, raises
// OnEmptyTouch and plays a sound. Otherwise does nothing.
void InputManager::Empty(const Touch& touch, Ref<Lane> lane)
{
    if (!lane || *lane->Soflanable != (touch.phase == TouchPhase::Began))
        return;
    OnEmptyTouch.Invoke(lane);
    const auto sound = lane->Soflanable ? LiveSECategory::TapEmpty : LiveSECategory::ScratchEmpty;
    _soundManager->SE().Play(lane->SoundIndex, sound, Evaluation::Perfect);
}

void InputManager::MoveSliderAutomatically()
{
    if (const Ref<Note> held = _noteManager->HeldSlide()) {
        if (held->IsAssisted())
            HoldSliderAt(Lerp(static_cast<float>(held->Data.LaneId), static_cast<float>(held->Next->Data.LaneId),
                              held->NextSoflanRate()));
        return;
    }
    if (_isHoldingSlider)
        return;

    // While no finger holds the slider, it glides to the start of the next path. The less time is left, the faster it
    // glides.
    constexpr float ArrivalSeconds = 0.025f; // the slider arrives this long before the path begins
    constexpr float LeastShare = 0.1f;       // the slider moves at least this share of the remaining way in each frame
    Ref<Note> next = FirstSlideOf(_noteManager->DisplayNotes());
    if (!next)
        next = FirstSlideOf(_noteManager->WaitingNotes());
    const auto target = static_cast<float>(next ? next->Data.LaneId : _finishSliderLaneId);
    const float secondsLeft = next ? next->RemainingTime() : std::numeric_limits<float>::max();
    _sliderPosition += Clamp(ArrivalSeconds / secondsLeft, LeastShare, 1.0f) * (target - _sliderPosition);
}

void InputManager::FireSliderNote()
{
    const Ref<Note> note = FirstSlideOf(NextNotes());
    if (!note)
        return;
    const Evaluation evaluation = EvaluateSlideHolding(*note);
    if (evaluation < Evaluation::Miss)
        _noteManager->FireNote(note, evaluation);
}

Evaluation InputManager::EvaluateHolding(const Note& head)
{
    if (head.IsAssisted())
        return head.Next->IsPassedJustTime() ? Evaluation::JustPerfect : Evaluation::None;
    if (head.IsSlide())
        return EvaluateSlideHolding(*head.Next);
    const auto finger = _touchInput.Current().find(head.FingerId);
    return finger == _touchInput.Current().end() ? Evaluation::Miss : head.Next->GetEvaluation(finger->second);
}

Evaluation InputManager::EvaluateSlideHolding(const Note& note)
{
    if (note.IsPassedMissTime())
        return Evaluation::Miss;

    // The slider hits a note from up to one lane away. For a flick, it may also be anywhere between the flick's start
    // and end.
    const auto direction = static_cast<float>(note.Data.Direction);
    const float offset = _sliderPosition - static_cast<float>(note.Data.LaneId);
    if (WaitsForSlider(note) || offset < std::min(direction, 0.0f) - 1 || offset > std::max(direction, 0.0f) + 1)
        return Evaluation::None;

    const Evaluation evaluation = LiveConfig::Instance().GetEvaluation(note.RemainingTime());
    if (evaluation == Evaluation::Miss)
        return Evaluation::None;
    _lastSlideTime = note.Time;
    return evaluation;
}

bool InputManager::WaitsForSlider(const Note& note) const
{
    if (note.Data.Direction == 0)
        return !note.IsPassedJustTime();
    const float speedItsWay = note.Data.Direction > 0 ? _sliderSpeed : -_sliderSpeed;
    return _sliderFingerId == NoFinger || speedItsWay < LiveConfig::Instance().SFlickThreshold;
}

std::span<const Ref<Note>> InputManager::NextNotes() const
{
    const NoteManager::Notes& notes = _noteManager->DisplayNotes();
    return {notes.data(), std::min<std::size_t>(notes.size(), 3)};
}
