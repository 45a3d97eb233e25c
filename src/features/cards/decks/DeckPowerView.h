#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/logic/DeckParameterDetail.h"

class ShinyEffect;

// A deck's power in figures: the total, the three values, and in a window of their own where they come from.
class DeckPowerView : public Component {
public:
    // `showWithoutEvent` adds a line with the total less all that events add.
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
