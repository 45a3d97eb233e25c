#include "engine/input/Input.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/base/Ref.h"
#include "engine/input/FingerTracker.h"
#include "engine/input/RawInput.h"

namespace Engine {
namespace {

constexpr std::int64_t MouseSource = std::numeric_limits<std::int64_t>::min();
// Seconds from the beginning of a field's edit. By then its input method has given what it still had of the last field.
constexpr float LatestGivenAgain = 0.5f;

// What happens within one frame and is forgotten after it.
struct Happenings {
    Vector2 wheel;
    std::vector<KeyStroke> strokes;
    std::string typedText;
    std::size_t takenText = 0;
};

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
    Happenings arriving;
    Happenings later; // what was typed behind a press
    bool hasPressWhileTyping = false;
    Happenings present;
    std::optional<Vector2> mouse;
    Vector2 pointer;
    std::map<Key, KeyClaim> claims;
    Composition composition;
    bool isComposingOver = false; // but its word may still come in this frame
    std::vector<KeyStroke> keysWhileComposing;
    std::string unfinishedWord;   // was being composed when the input method was stopped
    float inputMethodSeconds = 0; // since it began
    std::optional<Box> typingArea;
    RawInput::TypingBy typingMeans{};
} state;

std::int64_t SourceOf(Key key)
{
    return MouseSource + 1 + static_cast<int>(key);
}

KeyClaim* ClaimOf(Key key, Key place)
{
    const auto found = state.claims.find(place == Key::None ? key : place);
    return found != state.claims.end() && found->second.owner ? &found->second : nullptr;
}

Happenings& Arriving()
{
    return state.hasPressWhileTyping ? state.later : state.arriving;
}

// What an input method gives comes late: the keys that it has left alone were pressed behind it.
void EndComposing()
{
    state.composition = {};
    for (KeyStroke stroke : std::exchange(state.keysWhileComposing, {})) {
        stroke.textBefore = state.arriving.typedText.size();
        state.arriving.strokes.push_back(stroke);
    }
}

// An input method may give the next field the word that the last one has kept unfinished, and a long word in pieces.
// A single letter is a key's.
bool IsGivenAgain(std::string_view text)
{
    const bool isAgain = text.size() > 1 && state.unfinishedWord.starts_with(text);
    if (isAgain)
        state.unfinishedWord.erase(0, text.size());
    return isAgain;
}

const Touch* FirstFinger()
{
    const Touch* first = state.touches.empty() ? nullptr : &state.touches.front();
    return first && first->id == 0 && first->key == Key::None ? first : nullptr;
}

void BeginFrame()
{
    if (std::exchange(state.isComposingOver, false))
        EndComposing();
    // In a slow frame, a press may end the edit of what was typed right before it, and begin that of what comes behind.
    // So each waits for the one before.
    const bool hasTyped = !state.arriving.strokes.empty() || !state.arriving.typedText.empty();
    state.hasPressWhileTyping &= hasTyped;
    state.touches = state.fingers.TakeFrame(Clock::RealDelta(), state.hasPressWhileTyping);
    state.present = std::exchange(state.arriving, {});
    if (!state.hasPressWhileTyping)
        state.arriving = std::exchange(state.later, {});
    state.keysWhileComposing.clear(); // they are the input method's
    if (const Touch* first = FirstFinger())
        state.pointer = first->position;
}

// Only now is it known whether the input method goes on: Tab may have led from one field that it types to the next.
// Otherwise the window stops it, and it may give the word that it was composing again.
void EndFrame()
{
    if (!RawInput::IsTypedBy(RawInput::TypingBy::InputMethod)) {
        state.inputMethodSeconds = 0;
        Input::TakeComposing();
    } else if ((state.inputMethodSeconds += Clock::RealDelta()) > LatestGivenAgain) {
        state.unfinishedWord.clear(); // who gives it now means it, as from the input method's clipboard
    }
}

// Behind the clock, so that a touch knows the length of its own frame.
const FrameHook beginning(FrameStep::Clock, BeginFrame);
const FrameHook ending(FrameStep::End, EndFrame);

} // namespace

void RawInput::FingerDown(std::int64_t source, Vector2 point)
{
    state.fingers.Down(source, point);
    state.hasPressWhileTyping |= state.typingArea.has_value();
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
    state.arriving.wheel += notches;
}

void RawInput::KeyDown(KeyStroke stroke, Key place)
{
    stroke.textBefore = Arriving().typedText.size();
    KeyClaim* claim = state.typingArea ? nullptr : ClaimOf(stroke.key, place);
    if (!claim)
        (state.composition.IsOver() ? Arriving().strokes : state.keysWhileComposing).push_back(stroke);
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
    if (IsGivenAgain(text))
        return;
    // An input method's may come behind the press that followed it.
    (state.composition.IsOver() ? Arriving() : state.arriving).typedText += text;
    EndComposing();
}

void RawInput::TextComposing(Composition composition)
{
    // The input method may go on for a moment after the field has gone.
    if (!IsTypedBy(TypingBy::InputMethod))
        return;
    if (composition.IsOver()) {
        state.isComposingOver = true;
        return;
    }
    if (std::exchange(state.isComposingOver, false))
        EndComposing();
    state.unfinishedWord.clear();
    state.composition = std::move(composition);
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

Vector2 Input::Wheel()
{
    return state.present.wheel;
}

bool Input::KeyPressed(Key key)
{
    return std::ranges::any_of(KeyStrokes(), [key](KeyStroke stroke) { return stroke.key == key && !stroke.isRepeat; });
}

std::span<const KeyStroke> Input::KeyStrokes()
{
    return state.present.strokes;
}

void Input::TakeKey(Key key)
{
    std::erase_if(state.present.strokes, [key](KeyStroke stroke) { return stroke.key == key; });
}

std::string Input::TakeTypedText()
{
    return TakeTextBefore({.textBefore = state.present.typedText.size()});
}

std::string Input::TakeTextBefore(KeyStroke stroke)
{
    const std::size_t start = state.present.takenText;
    state.present.takenText = std::max(start, std::min(stroke.textBefore, state.present.typedText.size()));
    return state.present.typedText.substr(start, state.present.takenText - start);
}

const Composition& Input::Composing()
{
    return state.composition;
}

std::string Input::TakeComposing()
{
    const std::string text = std::exchange(state.composition, {}).text;
    if (!text.empty())
        state.unfinishedWord = text;
    return text;
}

void Input::ClaimKey(Owner* owner, Key place, std::function<void(bool)> handler)
{
    state.claims[place] = {owner, std::move(handler)};
}

bool Pointer::Pressed()
{
    return FirstFinger() && FirstFinger()->phase == TouchPhase::Began;
}

bool Pointer::Released()
{
    return FirstFinger() && FirstFinger()->IsOver();
}

bool Pointer::IsDown()
{
    return FirstFinger() && !FirstFinger()->IsOver();
}

Vector2 Pointer::Position()
{
    return state.pointer;
}

} // namespace Engine
