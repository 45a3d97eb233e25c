#pragma once

#include "live/start/VoltageMultiplierSelectView.h"

class LiveStartButtonView;

// The button that opens and closes the choice of stamina. It keeps that and the start button's face up to date.
class VoltageMultiplierSelectButtonView : public Component {
public:
    void Initialize(VoltageMultiplierForm form);
    // For a live that spends no stamina.
    void InitializeStockUse();
    void Disable();
    void UpdateView();

    // What a start would spend. With an empty battery it is what the player has chosen, so that a start offers a
    // recovery.
    int UseCount() const { return _useCount; }
    Event<>& OnRecovery() { return _selectView->OnRecovery; }

private:
    Wired<Button> _button{this, "_button"};
    Wired<VoltageMultiplierSelectView> _selectView{this, "_selectView"};
    Wired<LiveStartButtonView> _startButtonView{this, "_startButtonView"};
    VoltageMultiplierForm _form = VoltageMultiplierForm::Normal;
    int _useCount = 0;
};
