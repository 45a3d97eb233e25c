#pragma once

#include "engine/scene/Component.h"
#include "engine/tasks/Task.h"

namespace Engine {
class Label;
}

// A banner with one message, which waits beside the screen and slides in.
class MultiTicker : public Component {
public:
    static constexpr float OutScreenPosition = 1900;

    void SetText(std::string newText);
    Task<> ShowAsync();

private:
    Wired<Label> _mainMessage{this, "_mainMessage"};
};
