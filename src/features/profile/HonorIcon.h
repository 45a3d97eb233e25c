#pragma once

#include "engine/graphics/TextureImage.h"
#include "ui/buttons/HoldButton.h"

struct HonorMaster;

// One slot for an honour beside a player's name. A long press tells what it was given for.
class HonorIcon : public Component {
public:
    // Null, or an id that the table lacks, empties it.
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
