#pragma once

#include "engine/graphics/TextureImage.h"
#include "ui/buttons/HoldButton.h"

struct HonorMaster;

// Shows one honour of a player, or an empty slot. A long press opens a popup that says what the honour is given for.
class HonorIcon : public Component {
public:
    // The slot is shown empty for null, and for an id that is not in the table.
    void Setup(const HonorMaster* honor);
    void Setup(int honorId);
    // For screens on which a tap chooses the honour.
    Ref<Button> GetButton() const { return Ref<HoldButton>(_button); }

protected:
    void OnWake() override;

private:
    Wired<TextureImage> _honorIconImage{this, "_honorIconImage"};
    Wired<Node> _honorNotSet{this, "_honorNotSet"};
    Wired<HoldButton> _button{this, "_button"};
    Wired<Node> _shinyEffect{this, "_shinyEffect"};
    const HonorMaster* _honor = nullptr;
};
