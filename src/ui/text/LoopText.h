#pragma once

#include "engine/motion/Tween.h"
#include "engine/text/Label.h"

// A line of text in a box. When the text is wider than the box, it can scroll through it.
class LoopText : public Component {
public:
    void SetText(std::string_view text);

    bool CanLoop() const { return _isTooWide && !_tweener; }
    // Scrolls the text `loopCount` times, or without end for -1. Does nothing when the text fits into the box, or when
    // it has already been scrolled since the last SetText() or Stop().
    Task<> PlayAsync(int loopCount);
    void Play(int loopCount = -1) { PlayAsync(loopCount).Forget(); }
    // Sets the text and scrolls it without end.
    void Run(std::string_view text)
    {
        SetText(text);
        Play();
    }
    void Stop();

private:
    Wired<Rect> _container{this, "_container"};
    Wired<Label> _text{this, "_text"};
    Setting<float> _speed{this, "_speed", 150}; // units per second
    bool _isTooWide = false;
    std::optional<Tween> _tweener;
};
