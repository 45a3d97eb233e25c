#include "engine/input/Input.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/base/Ref.h"
#include "engine/input/FingerTracker.h"
#include "engine/input/RawInput.h"
#include "engine/input/TypingTracker.h"

namespace Engine {
namespace {

// The numbers by which FingerTracker knows the mouse and the keys that simulate fingers. They are far below the numbers
// that the system gives to real fingers.
constexpr std::int64_t MouseSource = std::numeric_limits<std::int64_t>::min();

std::int64_t SourceOf(Key key)
{
    return MouseSource + 1 + static_cast<int>(key);
}

struct KeyClaim {
    Ref<Owner> owner;
    std::function<void(bool)> handler;
    bool isDown = false;

    void Tell(bool goesDown)
    {
        if (owner && std::exchange(isDown, goesDown) != goesDown)
            handler(goesDown);
    }
};

struct State {
    FingerTracker fingers;
    std::vector<Touch> touches;
    TypingTracker typing;
    TypingTracker::Typed typed;
    std::size_t takenText = 0;     // how many bytes of `typed.text` TakeTextBefore() has already returned
    std::optional<Box> typingArea; // empty while no text field has the focus
    RawInput::TypingBy typingMeans{};
    WheelTracker wheel;
    WheelTurn wheelTurn;
    std::optional<Vector2> mouse;
    int pointingFinger = 0; // the id of the finger that went down last
    Vector2 pointer;
    std::map<Key, KeyClaim> claims; // by the key's position on a US keyboard
} state;

KeyClaim* ClaimOf(Key key, Key place)
{
    const auto found = state.claims.find(place == Key::None ? key : place);
    return found != state.claims.end() && found->second.owner ? &found->second : nullptr;
}

// Returns the finger that went down last, not counting fingers that are simulated by a key. Returns null from the frame
// after this finger was lifted, even if other fingers are still down.
const Touch* PointingFinger()
{
    const auto finger = std::ranges::find(state.touches, state.pointingFinger, &Touch::id);
    return finger != state.touches.end() && finger->key == Key::None ? &*finger : nullptr;
}

void BeginFrame()
{
    // before the touches, because this call decides what IsPressWaiting() returns
    state.typed = state.typing.TakeFrame();
    state.takenText = 0;
    state.touches = state.fingers.TakeFrame(Clock::RealDelta(), state.typing.IsPressWaiting());
    state.wheelTurn = state.wheel.TakeFrame(Clock::RealDelta());
    for (const Touch& touch : state.touches)
        if (touch.phase == TouchPhase::Began && touch.key == Key::None)
            state.pointingFinger = touch.id;
    if (const Touch* finger = PointingFinger())
        state.pointer = finger->position;
}

void EndFrame()
{
    state.typing.EndFrame(RawInput::IsTypedBy(RawInput::TypingBy::InputMethod), Clock::RealDelta());
}

// BeginFrame() runs after the clock has advanced, as all hooks of FrameStep::Clock do. So each touch can store the time
// that has passed since the previous frame.
const FrameHook beginning(FrameStep::Clock, BeginFrame);
const FrameHook ending(FrameStep::End, EndFrame);

} // namespace

void RawInput::FingerDown(std::int64_t source, Vector2 point)
{
    state.fingers.Down(source, point);
    if (state.typingArea)
        state.typing.Press();
}

void RawInput::FingerMove(std::int64_t source, Vector2 point)
{
    state.fingers.Move(source, point);
}

void RawInput::FingerUp(std::int64_t source, Vector2 point)
{
    state.fingers.Up(source, point);
}

void RawInput::KeyFingerDown(Key key, Vector2 point)
{
    state.fingers.Down(SourceOf(key), point, key);
}

void RawInput::KeyFingerMove(Key key, Vector2 point)
{
    FingerMove(SourceOf(key), point);
}

void RawInput::KeyFingerUp(Key key, Vector2 point)
{
    FingerUp(SourceOf(key), point);
}

void RawInput::MouseDown(Vector2 point)
{
    MouseMove(point);
    FingerDown(MouseSource, point);
}

void RawInput::MouseMove(Vector2 point)
{
    state.mouse = state.pointer = point;
    FingerMove(MouseSource, point);
}

void RawInput::MouseUp(Vector2 point)
{
    MouseMove(point);
    FingerUp(MouseSource, point);
}

void RawInput::Wheel(Vector2 notches)
{
    state.wheel.Turn(notches);
}

void RawInput::KeyDown(KeyStroke stroke, Key place)
{
    KeyClaim* claim = state.typingArea ? nullptr : ClaimOf(stroke.key, place);
    if (!claim)
        state.typing.KeyDown(stroke);
    else if (!stroke.isRepeat)
        claim->Tell(true);
}

void RawInput::KeyUp(Key key, Key place)
{
    if (KeyClaim* claim = ClaimOf(key, place))
        claim->Tell(false);
}

void RawInput::TextTyped(std::string text)
{
    state.typing.Type(text);
}

void RawInput::TextComposing(Composition composition)
{
    // The input method may go on for a moment after the text field has lost the focus. What it then reports is ignored.
    if (IsTypedBy(TypingBy::InputMethod))
        state.typing.Compose(std::move(composition));
}

void RawInput::CancelAll()
{
    state.fingers.CancelAll();
    for (auto& [place, claim] : state.claims)
        claim.Tell(false);
}

std::optional<Box> RawInput::TypingArea()
{
    return state.typingArea;
}

bool RawInput::IsTypedBy(TypingBy means)
{
    return state.typingArea && state.typingMeans == means;
}

void RawInput::SetTypingArea(std::optional<Box> area, TypingBy means)
{
    state.typingArea = area;
    state.typingMeans = means;
}

std::span<const Touch> Input::Touches()
{
    return state.touches;
}

std::optional<Vector2> Input::MousePosition()
{
    return state.mouse;
}

WheelTurn Input::Wheel()
{
    return state.wheelTurn;
}

bool Input::KeyPressed(Key key)
{
    return std::ranges::any_of(KeyStrokes(), [key](KeyStroke stroke) { return stroke.key == key && !stroke.isRepeat; });
}

std::span<const KeyStroke> Input::KeyStrokes()
{
    return state.typed.strokes;
}

void Input::TakeKey(Key key)
{
    std::erase_if(state.typed.strokes, [key](KeyStroke stroke) { return stroke.key == key; });
}

std::string Input::TakeTypedText()
{
    const KeyStroke afterAllText{.textBefore = state.typed.text.size()};
    return TakeTextBefore(afterAllText);
}

std::string Input::TakeTextBefore(KeyStroke stroke)
{
    const std::size_t start = state.takenText;
    state.takenText = std::clamp(stroke.textBefore, start, state.typed.text.size());
    return state.typed.text.substr(start, state.takenText - start);
}

const Composition& Input::Composing()
{
    return state.typing.Composing();
}

std::string Input::TakeComposing()
{
    return state.typing.TakeComposing();
}

void Input::ClaimKey(Owner* owner, Key place, std::function<void(bool)> handler)
{
    state.claims[place] = {owner, std::move(handler)};
}

bool Pointer::Pressed()
{
    return PointingFinger() && PointingFinger()->phase == TouchPhase::Began;
}

bool Pointer::Released()
{
    return PointingFinger() && PointingFinger()->IsOver();
}

bool Pointer::IsDown()
{
    return PointingFinger() && !PointingFinger()->IsOver();
}

Vector2 Pointer::Position()
{
    return state.pointer;
}

} // namespace Engine
