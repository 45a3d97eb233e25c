#pragma once

#include "engine/math/Color.h"

class ScaleSlider;

namespace Engine {
class Button;
class Label;
} // namespace Engine

enum class VoltageMultiplierForm {
    Normal,
    Lesson,      // nothing is spent
    Battle,      // what is spent comes on top of one
    DJSimulator, // like Normal, but remembered by itself
};

// The slider on which the player chooses how much stamina a play takes, and what that comes to.
class VoltageMultiplierSelectView : public Component {
public:
    Event<> OnChanged;
    Event<> OnRecovery;

    void Initialize(VoltageMultiplierForm form);
    // What the player has chosen, whether or not there is stamina for it.
    int RequestedCount() const;
    void UpdateView();

private:
    Wired<Node> _normalTitle{this, "_normalTitle"};
    Wired<Node> _battleTitle{this, "_battleTitle"};
    Wired<Button> _voltageRecoveryButton{this, "_voltageRecoveryButton"};
    Wired<ScaleSlider> _voltageSlider{this, "_voltageSlider"};
    Wired<Label> _multiplierCountText{this, "_multiplierCountText"};
    Setting<Color> _normalColor{this, "_normalColor"};
    Setting<Color> _shortageColor{this, "_shortageColor"};
    Wired<Node> _multiplierNormalText{this, "_multiplierNormalText"};
    Wired<Node> _noMultiplierNormalObject{this, "_noMultiplierNormalObject"};
    Wired<Node> _multiplierWarningText{this, "_multiplierWarningText"};
    Wired<Node> _multiplierRehearsalText{this, "_multiplierRehearsalText"};
    Wired<Node> _multiplierEffectText{this, "_multiplierEffectText"};
    Wired<Label> _multiplierEffectMultiplierText{this, "_multiplierEffectMultiplierText"};
    bool _isBattle = false;
};
