#pragma once

#include "engine/motion/Tween.h"
#include "engine/text/Label.h"

// A line of text in a box. A text that is wider than the box can be scrolled.
class LoopText : public Component {
public:
    void SetText(std::string_view text);

    bool CanLoop() const { return _isTooWide && !_tweener; }
    // Scrolls the text `loopCount` times, or endlessly if it is -1. Does nothing if the text fits into the box. Also
    // does nothing if PlayAsync() has already been called since the last SetText() or Stop().
    Task<> PlayAsync(int loopCount);
    void Play(int loopCount = -1) { PlayAsync(loopCount).Forget(); }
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
