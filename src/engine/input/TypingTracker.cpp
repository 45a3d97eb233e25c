#include "engine/input/TypingTracker.h"

#include <utility>

namespace Engine {
namespace {

// Seconds from the beginning of a field's edit. By then its input method has given what it still had of the last field.
constexpr float LatestGivenAgain = 0.5f;

} // namespace

void TypingTracker::Typed::Add(KeyStroke stroke)
{
    stroke.textBefore = text.size();
    strokes.push_back(stroke);
}

void TypingTracker::Type(std::string_view text)
{
    if (IsGivenAgain(text))
        return;
    // An input method's word may come behind the press that followed it.
    (_behindWord ? _next : Latest()).text += text;
    EndWord();
}

void TypingTracker::KeyDown(KeyStroke stroke)
{
    if (_behindWord)
        _behindWord->push_back(stroke);
    else
        Latest().Add(stroke);
}

// Some input methods end the composing before they give the word. It may still come in the same frame, unless another
// one is begun.
void TypingTracker::Compose(Composition composition)
{
    if (_composition.IsOver() && !composition.IsOver()) {
        EndWord();
        _behindWord.emplace();
        _unfinishedWord.clear();
    }
    _composition = std::move(composition);
}

void TypingTracker::Press()
{
    if (!_behindPress)
        _behindPress.emplace();
}

TypingTracker::Typed TypingTracker::TakeFrame()
{
    if (_composition.IsOver())
        EndWord();
    else
        _behindWord->clear(); // these keys are the input method's
    Typed typed = std::exchange(_next, {});
    if (_behindPress && typed.text.empty() && typed.strokes.empty()) // the press has this frame
        _next = *std::exchange(_behindPress, std::nullopt);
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
        TakeComposing(); // the window stops the input method, which may then give the word
    } else if ((_inputMethodSeconds += realSeconds) > LatestGivenAgain) {
        _unfinishedWord.clear(); // who gives it now means it, as from the input method's clipboard
    }
}

// The word has come, or none will. The keys that waited for it were pressed behind it.
void TypingTracker::EndWord()
{
    _composition = {};
    if (const auto strokes = std::exchange(_behindWord, std::nullopt)) {
        for (const KeyStroke stroke : *strokes)
            _next.Add(stroke);
    }
}

// An input method may give the next field the word that the last one has kept unfinished, and a long word in pieces.
// A single letter is a key's.
bool TypingTracker::IsGivenAgain(std::string_view text)
{
    const bool isAgain = text.size() > 1 && _unfinishedWord.starts_with(text);
    if (isAgain)
        _unfinishedWord.erase(0, text.size());
    return isAgain;
}

} // namespace Engine
