#pragma once

#include "engine/input/Composition.h"
#include "engine/input/Key.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Turns the system's stream of texts, keys and compositions into what was typed for each frame.
//
// A slow frame brings much at once, and each piece is for the field that was open at its time. So a key knows how much
// text came before it. A press may end one edit and begin the next: it waits for what was typed before it, and what was
// typed behind it waits for the press.
//
//     comes in one frame:       "ab", Backspace, a press on the next field, "c"
//     is given to three frames: "ab" and Backspace; the press; "c"
//
// An input method tells late what it gives: its word still comes before the keys that it has let through meanwhile, and
// before a press.
class TypingTracker {
public:
    struct Typed {
        std::string text;
        std::vector<KeyStroke> strokes;

        void Add(KeyStroke stroke);
    };

    void Type(std::string_view text);
    void KeyDown(KeyStroke stroke);
    void Compose(Composition composition);
    // A finger has come down while a field was open.
    void Press();

    // For the frame that begins.
    Typed TakeFrame();
    // For a later frame, because this one has what was typed before.
    bool IsPressWaiting() const { return _behindPress.has_value(); }

    const Composition& Composing() const { return _composition; }
    // Ends it. If the input method gives that text later, it no longer counts.
    std::string TakeComposing();

    // Only now is it known whether the input method goes on: Tab may have led from one field that it types to the next.
    void EndFrame(bool hasInputMethod, float realSeconds);

private:
    Typed& Latest() { return _behindPress ? *_behindPress : _next; }
    void EndWord();
    bool IsGivenAgain(std::string_view text);

    Typed _next;
    std::optional<Typed> _behindPress; // while a press waits
    Composition _composition;
    std::optional<std::vector<KeyStroke>> _behindWord; // while an input method's word may still come
    std::string _unfinishedWord;                       // was taken before the input method gave it
    float _inputMethodSeconds = 0;                     // since it began
};

} // namespace Engine
