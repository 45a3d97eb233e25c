#pragma once

#include "engine/input/Composition.h"
#include "engine/input/Key.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Collects the text, keys and compositions that the system reports, and divides them among the frames.
//
// A slow frame receives many of them at once, and each belongs to the text field that had the focus when it was typed.
// So each key stroke stores how much text came before it. When a finger presses the next text field, one frame gets
// what was typed before the press, the next frame gets the press itself, and a third one what was typed after it:
//
//     arrives in one frame:     "ab", Backspace, a press on the next field, "c"
//     is given to three frames: "ab" and Backspace; the press; "c"
//
// An input method sends a finished word late. If a press or further keys have arrived meanwhile, the word is still
// placed before them.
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
    // Call it when a finger has gone down while a text field had the focus.
    void Press();

    // Call it at the start of each frame. Returns the text and the keys that the game should handle in this frame. Text
    // and keys that must wait are returned in later frames.
    Typed TakeFrame();
    // Whether the press of a finger has to wait for a later frame, because this frame delivers what was typed before
    // the press.
    bool IsPressWaiting() const { return _typedAfterPress.has_value(); }

    const Composition& Composing() const { return _composition; }
    // Ends the input method's composition, and returns the unfinished text. If the input method sends that text later,
    // it is ignored.
    std::string TakeComposing();

    // Call it at the end of each frame. When Tab moves the focus from one text field to another, no field uses the
    // input method for a moment. So only the end of the frame shows whether the input method is still in use.
    void EndFrame(bool hasInputMethod, float realSeconds);

private:
    Typed& Latest() { return _typedAfterPress ? *_typedAfterPress : _next; }
    void EndWord();
    bool IsSentAgain(std::string_view text);

    Typed _next;
    // What was typed after the press of a finger. Empty unless such a press is waiting for a later frame, see
    // IsPressWaiting().
    std::optional<Typed> _typedAfterPress;
    Composition _composition;
    // Keys that were pressed after the player had finished a word, but before the input method has sent the word. They
    // are held back, so that they take effect after the word. std::nullopt while no word is awaited.
    std::optional<std::vector<KeyStroke>> _keysAfterWord;
    // An unfinished word that TakeComposing() has already returned. If the input method sends this word later, it is
    // ignored.
    std::string _unfinishedWord;
    float _inputMethodSeconds = 0; // since the input method was switched on
};

} // namespace Engine
