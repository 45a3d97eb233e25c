#include "engine/graphics/window/WindowInput.h"

#include "core/Utf8.h"
#include "engine/input/RawInput.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

Key KeyOf(SDL_Keycode code)
{
    constexpr std::pair<SDL_Keycode, Key> namedKeys[] = {
        {SDLK_LEFT, Key::Left},      {SDLK_RIGHT, Key::Right},       {SDLK_UP, Key::Up},
        {SDLK_DOWN, Key::Down},      {SDLK_HOME, Key::Home},         {SDLK_END, Key::End},
        {SDLK_PAGEUP, Key::PageUp},  {SDLK_PAGEDOWN, Key::PageDown}, {SDLK_F1, Key::F1},
        {SDLK_KP_ENTER, Key::Enter}, {SDLK_AC_BACK, Key::Escape},
    };
    for (const auto& [known, key] : namedKeys) {
        if (known == code)
            return key;
    }
    // For all other values of Key, SDL and Key both use the ASCII code.
    return code > 0 && code < 128 ? Key{code} : Key::None;
}

// Returns the letter or semicolon that a US keyboard has in this place, and None for all other places. Keyboards of
// other countries may have other keys there.
Key PlaceOf(SDL_Scancode code)
{
    if (code >= SDL_SCANCODE_A && code <= SDL_SCANCODE_Z)
        return Key{'a' + (code - SDL_SCANCODE_A)};
    return code == SDL_SCANCODE_SEMICOLON ? Key{';'} : Key::None;
}

// Returns the letter or digit that the key types on the player's keyboard, or '\0' when it types neither.
char PlainCharacterOf(const SDL_Keysym& key)
{
    if (key.mod & (KMOD_CTRL | KMOD_ALT | KMOD_GUI))
        return 0;
    const bool isShifted = (key.mod & KMOD_SHIFT) != 0;
    if (key.sym >= SDLK_a && key.sym <= SDLK_z)
        return char(isShifted == ((key.mod & KMOD_CAPS) != 0) ? key.sym : key.sym - 'a' + 'A');

    // In SDL's scancodes, the 0 follows the 9, both in the row above the letters and on the keypad.
    const auto digitFrom = [&key](SDL_Scancode one) { return char('0' + (key.scancode - one + 1) % 10); };
    if (key.scancode >= SDL_SCANCODE_KP_1 && key.scancode <= SDL_SCANCODE_KP_0)
        return key.mod & KMOD_NUM ? digitFrom(SDL_SCANCODE_KP_1) : 0;
    // On French keyboards, the row of digits above the letters gives digits only together with Shift.
    const bool isDigit = key.sym >= SDLK_0 && key.sym <= SDLK_9;
    if (key.scancode >= SDL_SCANCODE_1 && key.scancode <= SDL_SCANCODE_0 && isDigit != isShifted)
        return digitFrom(SDL_SCANCODE_1);
    return 0;
}

void ReportKey(const SDL_KeyboardEvent& event)
{
    if (event.type == SDL_KEYDOWN && RawInput::IsTypedBy(RawInput::TypingBy::PlainKeys)) {
        if (const char typed = PlainCharacterOf(event.keysym))
            RawInput::TextTyped({typed});
    }
    const Key key = KeyOf(event.keysym.sym);
    const Key place = PlaceOf(event.keysym.scancode);
    if (key == Key::None && place == Key::None)
        return;
    if (event.type == SDL_KEYUP)
        return RawInput::KeyUp(key, place);
    RawInput::KeyDown({.key = key,
                       .shift = (event.keysym.mod & KMOD_SHIFT) != 0,
                       .control = (event.keysym.mod & KMOD_CTRL) != 0,
                       .isRepeat = event.repeat != 0},
                      place);
}

void ReportMouseButton(const SDL_MouseButtonEvent& event, const WindowMapping& mapping)
{
    if (event.button != SDL_BUTTON_LEFT || event.which == SDL_TOUCH_MOUSEID)
        return;
    const Vector2 point = mapping.ToScreen({float(event.x), float(event.y)});
    event.type == SDL_MOUSEBUTTONDOWN ? RawInput::MouseDown(point) : RawInput::MouseUp(point);
}

void ReportFinger(const SDL_TouchFingerEvent& event, const WindowMapping& mapping)
{
    if (event.touchId == SDL_MOUSE_TOUCHID)
        return;
    const Vector2 point = mapping.ToScreen(Vector2{event.x, event.y} * mapping.windowSize);
    if (event.type == SDL_FINGERDOWN)
        RawInput::FingerDown(event.fingerId, point);
    else if (event.type == SDL_FINGERMOTION)
        RawInput::FingerMove(event.fingerId, point);
    else
        RawInput::FingerUp(event.fingerId, point);
}

// `start` and `length` mark the part of the unfinished text that will be replaced when the player picks a suggestion of
// the input method, see Composition. Some input methods tell only where this part begins, and give a length of 0 or -1.
// Others give -1 for both numbers.
void ReportComposition(const char* text, int start, int length)
{
    const int characters = static_cast<int>(Utf8::Length(text));
    const int first = start < 0 ? characters : std::min(start, characters);
    RawInput::TextComposing({text, first, std::clamp(first + length, first, characters)});
}

} // namespace

Box WindowMapping::ShownArea() const
{
    const Vector2 room = windowSize / screenSize;
    const Vector2 spare = windowSize - screenSize * std::min(room.x, room.y);
    // A reduced resolution is rounded to whole pixels, so the proportions of the screen may differ slightly from those
    // of the window. Such a small difference must not cause a bar.
    const auto bar = [](float spareLength) { return spareLength < 4 ? 0 : std::floor(spareLength / 2); };
    return Box::FromCorners({bar(spare.x), bar(spare.y)}, windowSize - Vector2{bar(spare.x), bar(spare.y)});
}

Vector2 WindowMapping::ToScreen(Vector2 windowPoint) const
{
    return ShownArea().FractionOf({windowPoint.x, windowSize.y - windowPoint.y}) * screenSize;
}

Vector2 WindowMapping::ToWindow(Vector2 screenPoint) const
{
    const Vector2 fromBottom = ShownArea().PointAt(screenPoint / screenSize);
    return {fromBottom.x, windowSize.y - fromBottom.y};
}

Vector2 ScreenSizeFor(Vector2 windowPixels, bool isUpright)
{
    constexpr float ShortToLongSide = 0.75f;
    if (isUpright)
        return {std::min(windowPixels.x, std::round(windowPixels.y * ShortToLongSide)), windowPixels.y};
    return {windowPixels.x, std::min(windowPixels.y, std::round(windowPixels.x * ShortToLongSide))};
}

void ReportInput(const SDL_Event& event, const WindowMapping& mapping)
{
    switch (event.type) {
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        return ReportMouseButton(event.button, mapping);
    case SDL_MOUSEMOTION:
        if (event.motion.which != SDL_TOUCH_MOUSEID)
            RawInput::MouseMove(mapping.ToScreen({float(event.motion.x), float(event.motion.y)}));
        return;
    case SDL_MOUSEWHEEL:
        return RawInput::Wheel({event.wheel.preciseX, event.wheel.preciseY});
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
        return ReportFinger(event.tfinger, mapping);
    case SDL_KEYDOWN:
    case SDL_KEYUP:
        return ReportKey(event.key);
    case SDL_TEXTINPUT:
        return RawInput::TextTyped(event.text.text);
    case SDL_TEXTEDITING:
        return ReportComposition(event.edit.text, event.edit.start, event.edit.length);
    case SDL_TEXTEDITING_EXT:
        ReportComposition(event.editExt.text, event.editExt.start, event.editExt.length);
        return SDL_free(event.editExt.text);
    }
}

} // namespace Engine
