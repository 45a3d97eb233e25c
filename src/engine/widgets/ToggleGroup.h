#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class Toggle;

// Lets at most one of its toggles be on. Its toggles are those below it in the tree, and those that name it as their
// group.
class ToggleGroup : public Component {
public:
    // Whether the toggle that is on may be switched off, so that none is on.
    bool AllowsNone() const { return _allowNone; }
    void SetAllowNone(bool allowNone) { _allowNone = allowNone; }

    std::vector<Ref<Toggle>> Toggles() const;
    std::vector<Ref<Toggle>> TogglesOn() const;
    // Works even if AllowsNone() is false.
    void SwitchAllOff(bool tell = true);

private:
    friend class Toggle;

    void Join(Ref<Toggle> toggle);

    Setting<bool> _allowNone{this, "allowNone", false};
    std::vector<Ref<Toggle>> _joined;
};

} // namespace Engine
