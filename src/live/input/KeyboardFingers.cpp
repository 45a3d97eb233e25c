#include "live/input/KeyboardFingers.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/input/Input.h"
#include "engine/input/RawInput.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Option.h"
#include "live/input/InputManager.h"
#include "live/input/PlayArea.h"
#include "live/notes/NoteManager.h"
#include "ui/screen/ScreenUtility.h"

REGISTER_COMPONENT(KeyboardFingers);

namespace {

// All slider keys move the same finger. The input system identifies this finger by the first slider key.
constexpr Key SliderFingerKey = KeyboardFingers::SliderKeys[0].Place;
// In lanes per second. A key press pushes the slider at PushSpeed, which is fast enough for a flick. Along a path, the
// slider moves at most at FollowSpeed, which never counts as a flick.
constexpr float PushSpeed = 15;
constexpr float FollowSpeed = 9.5f;
// How far a key press pushes the slider, in lanes. The slider can hit notes that are up to one lane away. So after a
// push by less than a lane, it can still hit a note on the lane that it has left.
constexpr float PushLanes = 0.95f;
// How far a key press moves the simulated finger on a record, in a single frame. The distance is so long that the
// movement is fast enough for a scratch, even if the frame takes a tenth of a second.
constexpr float StrokeInches = 0.4f;

Vector2 KeyPixel(int lane)
{
    return PlayArea::ToScreen({PlayArea::XOfLane(static_cast<float>(lane)), Option::Current().TapSlideBorder() + 0.1f});
}

Vector2 SliderPixel(float position)
{
    return PlayArea::ToScreen({PlayArea::XOfLane(position), Option::Current().TapSlideBorder() - 0.1f});
}

float StepTowards(float position, float goal, float lanesPerSecond)
{
    const float reach = lanesPerSecond * Clock::RealDelta();
    return std::abs(goal - position) <= reach ? goal : position + std::copysign(reach, goal - position);
}

bool IsRecord(int lane)
{
    return !LiveConfig::Instance().Lanes()[lane]->Soflanable;
}

} // namespace

void KeyboardFingers::OnWake()
{
    for (const Binding key : LaneKeys)
        Input::ClaimKey(this, key.Place, [this, key](bool isDown) { OnLaneKey(key, isDown); });
    for (const Binding key : SliderKeys)
        Input::ClaimKey(this, key.Place, [this, key](bool isDown) { OnSliderKey(key, isDown); });
    // Runs after the window's events. If it ran before them, the fingers would begin to move one frame later.
    Frame::Hook(FrameStep::Collect, this, [this] { MoveFingers(); }, Frame::Last);
}

// Lifts the fingers of keys that are still held when the live ends. Otherwise they would stay down, and the mouse would
// count as a second finger.
void KeyboardFingers::OnDestroy()
{
    for (const auto& [key, finger] : _laneFingers)
        RawInput::KeyFingerUp(key, finger.Pixel);
    if (_sliderFinger)
        RawInput::KeyFingerUp(SliderFingerKey, SliderPixel(_sliderFinger->Position));
}

void KeyboardFingers::OnLaneKey(Binding key, bool isDown)
{
    const auto finger = _laneFingers.find(key.Place);
    if (finger != _laneFingers.end()) {
        finger->second.IsKeyUp = true;
        // On a record, the finger first completes its stroke, and MoveLaneFinger() lifts it afterwards.
        if (isDown || !IsRecord(key.Value)) {
            RawInput::KeyFingerUp(key.Place, finger->second.Pixel);
            _laneFingers.erase(finger);
        }
    }
    if (isDown) {
        _laneFingers[key.Place] = {key.Value, KeyPixel(key.Value)};
        RawInput::KeyFingerDown(key.Place, KeyPixel(key.Value));
    }
}

void KeyboardFingers::OnSliderKey(Binding key, bool isDown)
{
    std::erase_if(_heldSliderKeys, [key](Binding held) { return held.Place == key.Place; });
    if (!isDown || AssistOption::Current().Slider)
        return;
    _heldSliderKeys.push_back(key);

    if (!_sliderFinger) {
        const float position = _inputManager->SliderPosition();
        _sliderFinger = {position, position};
        RawInput::KeyFingerDown(SliderFingerKey, SliderPixel(position));
    }
    _sliderFinger->Goal = Clamp(Round(_sliderFinger->Goal) + static_cast<float>(key.Value) * PushLanes,
                                InputManager::FirstSliderLane, InputManager::LastSliderLane);
}

void KeyboardFingers::MoveFingers()
{
    for (auto finger = _laneFingers.begin(); finger != _laneFingers.end();)
        finger = MoveLaneFinger(finger->first, finger->second) ? std::next(finger) : _laneFingers.erase(finger);
    if (_sliderFinger)
        MoveSliderFinger();
}

bool KeyboardFingers::MoveLaneFinger(Key key, LaneFinger& finger) const
{
    const int frames = finger.Frames++;
    if (IsRecord(finger.Lane)) {
        if (frames > 1 && finger.IsKeyUp) {
            RawInput::KeyFingerUp(key, finger.Pixel);
            return false;
        }
        if (frames == 1)
            finger.Pixel.y += StrokeInches * ScreenUtility::DPI();
    } else if (const auto touch = std::ranges::find(Input::Touches(), key, &Touch::key);
               frames > 0 && touch != Input::Touches().end()) {
        // The next note of a hold can be on another lane. A key cannot slide there, so its finger is moved here.
        const NoteManager::Notes& holds = _noteManager->HoldingNotes();
        if (const auto hold = std::ranges::find(holds, touch->id, &Note::FingerId); hold != holds.end())
            finger.Pixel = KeyPixel((*hold)->Next->Data.LaneId);
    }
    RawInput::KeyFingerMove(key, finger.Pixel);
    return true;
}

void KeyboardFingers::MoveSliderFinger()
{
    SliderFinger& finger = *_sliderFinger;
    if (!std::exchange(finger.HasLanded, true))
        return;

    if (finger.Position != finger.Goal) {
        finger.Position = StepTowards(finger.Position, finger.Goal, PushSpeed);
    } else if (_heldSliderKeys.empty()) {
        RawInput::KeyFingerUp(SliderFingerKey, SliderPixel(finger.Position));
        return _sliderFinger.reset();
    } else if (const Ref<Note> path = _noteManager->HeldSlide()) {
        const float onPath = Lerp(static_cast<float>(path->Data.LaneId), static_cast<float>(path->Next->Data.LaneId),
                                  path->NextSoflanRate());
        if ((onPath - finger.Position) * static_cast<float>(_heldSliderKeys.back().Value) > 0)
            finger.Position = finger.Goal = StepTowards(finger.Position, onPath, FollowSpeed);
    }
    RawInput::KeyFingerMove(SliderFingerKey, SliderPixel(finger.Position));
}
