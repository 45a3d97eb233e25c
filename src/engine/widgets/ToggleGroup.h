#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class Toggle;

// Of its toggles one is on at most. They are those below it, and those that name it.
class ToggleGroup : public Component {
public:
    // Whether the last one may be switched off.
    bool AllowsNone() const { return _allowNone; }
    void SetAllowNone(bool allowNone) { _allowNone = allowNone; }

    std::vector<Ref<Toggle>> Toggles() const;
    std::vector<Ref<Toggle>> TogglesOn() const;
    // Also where the last one would stay on.
    void SwitchAllOff(bool tell = true);

private:
    friend class Toggle;

    void Join(Ref<Toggle> toggle);

    Setting<bool> _allowNone{this, "allowNone", false};
    std::vector<Ref<Toggle>> _joined;
};

} // namespace Engine
