#pragma once

#include "live/start/VoltageMultiplierSelectView.h"

class LiveStartButtonView;

// The button that opens and closes the slider for the stamina to spend. It also keeps that slider's texts and the start
// button up to date.
class VoltageMultiplierSelectButtonView : public Component {
public:
    void Initialize(VoltageMultiplierForm form);
    // For a live that spends no stamina: hides the button.
    void InitializeStockUse();
    void Disable();
    void UpdateView();

    // The stamina that a start would spend. When the player has none left, this is the amount that was chosen, so that
    // pressing start offers a recovery.
    int UseCount() const { return _useCount; }
    Event<>& OnRecovery() { return _selectView->OnRecovery; }

private:
    Wired<Button> _button{this, "_button"};
    Wired<VoltageMultiplierSelectView> _selectView{this, "_selectView"};
    Wired<LiveStartButtonView> _startButtonView{this, "_startButtonView"};
    VoltageMultiplierForm _form = VoltageMultiplierForm::Normal;
    int _useCount = 0;
};
