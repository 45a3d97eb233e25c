#include "engine/input/TypingTracker.h"

#include <utility>

namespace Engine {
namespace {

// When the player leaves a text field with an unfinished word, the input method may send this word again after it has
// been switched on for the next field. If the word arrives within this many seconds, it is ignored.
constexpr float LongestResendDelay = 0.5f;

} // namespace

void TypingTracker::Typed::Add(KeyStroke stroke)
{
    stroke.textBefore = text.size();
    strokes.push_back(stroke);
}

void TypingTracker::Type(std::string_view text)
{
    if (IsSentAgain(text))
        return;
    // An input method may send a finished word late, when a finger has already pressed something else. The player typed
    // the word before this press, so it goes into `_next`, and not into `_typedAfterPress`.
    (_keysAfterWord ? _next : Latest()).text += text;
    EndWord();
}

void TypingTracker::KeyDown(KeyStroke stroke)
{
    if (_keysAfterWord)
        _keysAfterWord->push_back(stroke);
    else
        Latest().Add(stroke);
}

// Some input methods first report that the composing has ended, and only then send the finished word. So Compose() does
// not call EndWord() when the composing ends. Type() calls EndWord() when the word arrives. If no word arrives,
// EndWord() is called by TakeFrame(), or by Compose() when the next word begins.
void TypingTracker::Compose(Composition composition)
{
    if (_composition.IsOver() && !composition.IsOver()) {
        EndWord();
        _keysAfterWord.emplace();
        _unfinishedWord.clear();
    }
    _composition = std::move(composition);
}

void TypingTracker::Press()
{
    if (!_typedAfterPress)
        _typedAfterPress.emplace();
}

TypingTracker::Typed TypingTracker::TakeFrame()
{
    if (_composition.IsOver())
        EndWord();
    else
        _keysAfterWord->clear(); // keys pressed while composing were meant for the input method
    Typed typed = std::exchange(_next, {});
    // When a finger has pressed something, the game first gets all text and keys from before the press, and the press
    // waits. Once none are left, this frame gets the press, and the next frame what was typed after the press.
    if (_typedAfterPress && typed.text.empty() && typed.strokes.empty())
        _next = *std::exchange(_typedAfterPress, std::nullopt);
    return typed;
}

std::string TypingTracker::TakeComposing()
{
    const std::string text = _composition.text;
    EndWord();
    if (!text.empty())
        _unfinishedWord = text;
    return text;
}

void TypingTracker::EndFrame(bool hasInputMethod, float realSeconds)
{
    if (!hasInputMethod) {
        _inputMethodSeconds = 0;
        TakeComposing(); // remembers the unfinished word, so that it is ignored if the input method still sends it
    } else if ((_inputMethodSeconds += realSeconds) > LongestResendDelay) {
        // An input method sends an unfinished word again only shortly after it has been switched on. That time is over.
        // If the same text arrives from now on, the player has entered it anew, for example from the clipboard.
        _unfinishedWord.clear();
    }
}

// Stops waiting for the input method's word, because the word has arrived or will not come. The keys that were held
// back until now go into `_next`.
void TypingTracker::EndWord()
{
    _composition = {};
    if (const auto strokes = std::exchange(_keysAfterWord, std::nullopt)) {
        for (const KeyStroke stroke : *strokes)
            _next.Add(stroke);
    }
}

// Returns whether the text is a word that TakeComposing() has already returned, or a piece of this word. Some input
// methods send such a word again, and split a long one into pieces. A single letter does not count, because the player
// has just typed it with a key.
bool TypingTracker::IsSentAgain(std::string_view text)
{
    const bool isAgain = text.size() > 1 && _unfinishedWord.starts_with(text);
    if (isAgain)
        _unfinishedWord.erase(0, text.size());
    return isAgain;
}

} // namespace Engine
