#pragma once

#include "engine/scene/Component.h"
#include "engine/tasks/Task.h"

namespace Engine {
class Label;
}

// How a banner appears and disappears. A Square does so without an animation. A RightArrow slides through the screen
// from left to right, and a LeftArrow from right to left.
enum class MultiTickerForm { Square, RightArrow, LeftArrow };
const EnumTable& DescribeEnum(MultiTickerForm);

// A banner with one message. It is inactive until it is shown. Once it has been hidden, it cannot be shown again.
class MultiTicker : public Component {
public:
    static constexpr float OutScreenPosition = 1900;

    void SetText(std::string newText);
    Task<> ShowAsync();
    Task<> HideAsync();
    void ShowImmediately();
    void HideImmediately();

private:
    Task<> SlideAsync(float x);
    // The x position from which the banner slides in. It slides out on the opposite side.
    float Side() const { return _form == MultiTickerForm::RightArrow ? -OutScreenPosition : OutScreenPosition; }

    Setting<MultiTickerForm> _form{this, "_form"};
    Wired<Label> _mainMessage{this, "_mainMessage"};
    bool _isOver = false;
};
