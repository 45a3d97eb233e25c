#include "debug/play/Hand.h"

#include "engine/input/RawInput.h"

Task<> Hand::TapAsync(Vector2 point)
{
    return DragAsync(point, point, 0);
}

Task<> Hand::HoldAsync(Vector2 point, float seconds)
{
    RawInput::FingerDown(0, point);
    co_await Delay(seconds, TimeBase::Real);
    RawInput::FingerUp(0, point);
    co_await NextFrame();
}

Task<> Hand::DragAsync(Vector2 from, Vector2 to, int frames)
{
    RawInput::FingerDown(0, from);
    co_await NextFrame();
    for (int frame = 1; frame <= frames; ++frame) {
        RawInput::FingerMove(0, from + (to - from) * (float(frame) / float(frames)));
        co_await NextFrame();
    }
    RawInput::FingerUp(0, to);
    co_await NextFrame();
}

Task<> Hand::PressKeyAsync(KeyStroke stroke)
{
    RawInput::KeyDown(stroke);
    co_await NextFrame();
    RawInput::KeyUp(stroke.key);
}

Task<> Hand::TypeAsync(std::string text)
{
    co_await PressKeyAsync({.key = Key{'a'}, .control = true});
    RawInput::TextTyped(std::move(text));
    co_await NextFrame();
    co_await PressKeyAsync({Key::Enter});
}
