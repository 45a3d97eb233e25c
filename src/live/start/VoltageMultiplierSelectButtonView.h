#pragma once

#include "live/start/VoltageMultiplierSelectView.h"

class LiveStartButtonView;

// A button that opens and closes the slider for the stamina to spend. It also updates the texts beside the slider and
// on the start button.
class VoltageMultiplierSelectButtonView : public Component {
public:
    void Initialize(VoltageMultiplierForm form);
    // For a live that spends no stamina: hides the button.
    void InitializeStockUse();
    void Disable();
    void UpdateView();

    // The stamina that a start would spend. If the player has no stamina left, this is the amount that the player has
    // chosen, and the start button offers a recovery. In a battle, UseCount() is 0 without stamina, and the live can
    // start.
    int UseCount() const { return _useCount; }
    Event<>& OnRecovery() { return _selectView->OnRecovery; }

private:
    Wired<Button> _button{this, "_button"};
    Wired<VoltageMultiplierSelectView> _selectView{this, "_selectView"};
    Wired<LiveStartButtonView> _startButtonView{this, "_startButtonView"};
    VoltageMultiplierForm _form = VoltageMultiplierForm::Normal;
    int _useCount = 0;
};
