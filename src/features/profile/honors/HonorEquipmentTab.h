#pragma once

#include "engine/widgets/Button.h"
#include "features/profile/honors/HonorModel.h"

class HonorEquipmentButton;

// The slots into which the player puts honours, and the button that empties the selected slot.
class HonorEquipmentTab : public Component {
public:
    const Stream<int>& OnSelect() const { return _onSelect; }
    const Stream<>& OnRemove() const { return _onRemove; }
    void UpdateView(const HonorModel::Honors& honors, std::optional<int> selectedIndex);

protected:
    void OnWake() override;

private:
    Wired<Button> _removeButton{this, "_removeButton"};
    Wired<HonorEquipmentButton[]> _equipButtons{this, "_equipButtons"};
    Subject<int> _onSelect;
    Subject<> _onRemove;
};
