#pragma once

#include "engine/widgets/Button.h"

class HonorIcon;
struct HonorMaster;

// One of the slots into which the player puts honours.
class HonorEquipmentButton : public Component {
public:
    Event<>& OnClick();
    void UpdateView(const HonorMaster* honor, bool isSelected);

private:
    Wired<HonorIcon> _icon{this, "_icon"};
    Wired<Node> _select{this, "_select"};
};
