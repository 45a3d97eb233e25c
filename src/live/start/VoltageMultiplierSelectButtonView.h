#pragma once

#include "live/start/VoltageMultiplierSelectView.h"

class LiveStartButtonView;

// A button that opens and closes the slider for the stamina to spend. It also updates the texts beside the slider and
// on the start button.
class VoltageMultiplierSelectButtonView : public Component {
public:
    void Initialize(VoltageMultiplierForm form);
    // For a live that spends no stamina: hides this button, and shows no price on the start button.
    void InitializeStockUse();
    void Disable();
    void UpdateView();

    // The stamina that a start spends: the chosen amount, or all that is left if that is less. When no stamina is left,
    // this is 0 in a battle, which can start anyway. In other lives, it is then still the chosen amount, because the
    // player must first recover stamina or choose a rehearsal.
    int UseCount() const { return _useCount; }
    Event<>& OnRecovery() { return _selectView->OnRecovery; }

private:
    Wired<Button> _button{this, "_button"};
    Wired<VoltageMultiplierSelectView> _selectView{this, "_selectView"};
    Wired<LiveStartButtonView> _startButtonView{this, "_startButtonView"};
    VoltageMultiplierForm _form = VoltageMultiplierForm::Normal;
    int _useCount = 0;
};
