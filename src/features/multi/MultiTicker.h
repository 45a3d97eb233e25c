#pragma once

#include "engine/scene/Component.h"
#include "engine/tasks/Task.h"

namespace Engine {
class Label;
}

// How a banner comes and goes: it stands there, or travels through the screen.
enum class MultiTickerForm { Square, RightArrow, LeftArrow };
const EnumTable& DescribeEnum(MultiTickerForm);

// A banner with one message. It is inactive until it is shown, and once hidden it does not come back.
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
    // Where it comes from; it leaves on the other side.
    float Side() const { return _form == MultiTickerForm::RightArrow ? -OutScreenPosition : OutScreenPosition; }

    Setting<MultiTickerForm> _form{this, "_form"};
    Wired<Label> _mainMessage{this, "_mainMessage"};
    bool _isOver = false;
};
