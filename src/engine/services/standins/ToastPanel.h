#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class CanvasGroup;
class Label;

// Shows the text of a toast, and destroys itself when its time is over.
class ToastPanel : public Component {
public:
    void Show(std::string text);

private:
    Task<> FadeInAndOutAsync();

    Wired<CanvasGroup> _group{this, "_group"};
    Wired<Label> _label{this, "_label"};
    Task<> _showing;
};

} // namespace Engine
