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

    // The stamina that a start spends: the chosen amount, or what is left if that is less. If no stamina at all is
    // left, this is 0 in a battle, which can start anyway. Other lives cannot start then without a recovery or a
    // rehearsal, and this stays the chosen amount.
    int UseCount() const { return _useCount; }
    Event<>& OnRecovery() { return _selectView->OnRecovery; }

private:
    Wired<Button> _button{this, "_button"};
    Wired<VoltageMultiplierSelectView> _selectView{this, "_selectView"};
    Wired<LiveStartButtonView> _startButtonView{this, "_startButtonView"};
    VoltageMultiplierForm _form = VoltageMultiplierForm::Normal;
    int _useCount = 0;
};
