#pragma once

#include "engine/motion/Tween.h"
#include "engine/text/Label.h"

// One line of text in a box. When it is wider than that, it can run through it.
class LoopText : public Component {
public:
    void SetText(std::string_view text);

    bool CanLoop() const { return _isTooWide && !_tweener; }
    // -1 is for ever. Done at once for a text that fits, or that has run since it was set or stopped.
    Task<> PlayAsync(int loopCount);
    void Play(int loopCount = -1) { PlayAsync(loopCount).Forget(); }
    // Sets the text and lets it run for ever.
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
