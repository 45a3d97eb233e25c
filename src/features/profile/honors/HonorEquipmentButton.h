#pragma once

#include "engine/widgets/Button.h"

class HonorIcon;
struct HonorMaster;

// A slot of the honour screen.
class HonorEquipmentButton : public Component {
public:
    Event<>& OnClick();
    void UpdateView(const HonorMaster* honor, bool isSelected);

private:
    Wired<HonorIcon> _icon{this, "_icon"};
    Wired<Node> _select{this, "_select"};
};
