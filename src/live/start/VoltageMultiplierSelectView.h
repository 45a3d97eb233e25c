#pragma once

#include "engine/math/Color.h"

class ScaleSlider;

namespace Engine {
class Button;
class Label;
} // namespace Engine

enum class VoltageMultiplierForm {
    Normal,
    Lesson,      // no stamina is spent
    Battle,      // joining has already cost stamina; the slider adds more, to multiply the rewards
    DJSimulator, // like Normal, but the choice is stored separately
};

// The slider for the stamina that is spent on each play. Texts beside it tell by how much the rewards are multiplied.
class VoltageMultiplierSelectView : public Component {
public:
    Event<> OnChanged;
    Event<> OnRecovery;

    void Initialize(VoltageMultiplierForm form);
    // The stamina that the player has chosen to spend. The player may have less.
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
