#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/logic/DeckParameterDetail.h"

class ShinyEffect;

// Shows a deck's power in numbers: the total, the three parameters and, in a window that opens on a press, the sources
// of the power.
class DeckPowerView : public Component {
public:
    // With `showWithoutEvent`, the total is followed by the total without the bonuses of events.
    void SetData(const Shared::Logic::DeckParameterDetail& detail, bool showWithoutEvent);
    void HideDetailWindow();

protected:
    void OnWake() override;

private:
    Wired<Label> _totalParamText{this, "_totalParamText"};
    Wired<Label[]> _paramTexts{this, "_paramTexts", Optional};
    Wired<Label[]> _detailTexts{this, "_detailTexts", Optional};
    Wired<ShinyEffect[]> _paramShinyEffects{this, "_paramShinyEffects", Optional};
    Wired<Button> _detailButton{this, "_detailButton", Optional};
    Wired<Node> _detailWindow{this, "_detailWindow", Optional};
};
