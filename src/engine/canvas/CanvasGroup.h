#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Three separate switches for a whole branch: how opaque it is, whether its widgets answer, whether it catches touches.
class CanvasGroup : public Component {
public:
    float Alpha() const { return _alpha; }
    void SetAlpha(float alpha);
    bool IsInteractable() const { return _interactable; }
    void SetInteractable(bool interactable) { _interactable = interactable; }
    bool CatchesTouches() const { return _catchesTouches; }
    void SetCatchesTouches(bool catchesTouches) { _catchesTouches = catchesTouches; }

    // For the node of a canvas that is to stay when the screen around it fades.
    bool IgnoresParents() const { return _ignoresParents; }

    // What the enabled groups on a node and above it come to together.
    static float AlphaOf(const Node& node);
    static bool IsInteractable(const Node& node);
    static bool CatchesTouches(const Node& node);

private:
    Setting<float> _alpha{this, "alpha", 1};
    Setting<bool> _interactable{this, "interactable", true};
    Setting<bool> _catchesTouches{this, "catchesTouches", true};
    Setting<bool> _ignoresParents{this, "ignoresParents", false};
};

} // namespace Engine
