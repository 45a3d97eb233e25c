#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Can make a branch transparent, keep its widgets from reacting, or let touches pass through it. The three settings are
// independent of each other.
class CanvasGroup : public Component {
public:
    float Alpha() const { return _alpha; }
    void SetAlpha(float alpha);
    bool IsInteractable() const { return _interactable; }
    void SetInteractable(bool interactable) { _interactable = interactable; }
    bool CatchesTouches() const { return _catchesTouches; }
    void SetCatchesTouches(bool catchesTouches) { _catchesTouches = catchesTouches; }

    // When this is on, the groups on the node's ancestors have no effect on this branch. For the transparency, this
    // works only if the node has a canvas. Such a canvas stays visible while the screen around it fades.
    bool IgnoresParents() const { return _ignoresParents; }

    // The combined effect of all enabled groups on the node and its ancestors.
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
