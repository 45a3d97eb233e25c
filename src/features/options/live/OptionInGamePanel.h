#pragma once

#include "features/options/OptionPanelBase.h"

class OptionSpinnerItem;
struct Option;

// The page for lanes, notes, timing and judgement. The player can also change these while a live is paused.
class OptionInGamePanel : public OptionPanelBase {
public:
    Task<> InitializeAsync() override;
    void UpdateData() override;
    void Save() override;

private:
    using Binding = std::pair<Ref<OptionSpinnerItem>, float Option::*>;

    // Returns the controls whose values are stored without a conversion, each with its field of Option.
    std::vector<Binding> PlainItems() const;
    Task<> AdjustLatencyAsync();

    Wired<Button> _laneViewRateInfoButton{this, "_laneViewRateInfoButton"};
    Wired<OptionSpinnerItem> _laneViewRate{this, "_laneViewRate"};
    Wired<OptionSpinnerItem> _laneSize{this, "_laneSize"};
    Wired<OptionSpinnerItem> _laneLift{this, "_laneLift"};
    Wired<OptionSpinnerItem> _laneAlpha{this, "_laneAlpha"};
    Wired<OptionSpinnerItem> _laneLineAlpha{this, "_laneLineAlpha"};
    Wired<OptionSpinnerItem> _noteSpeed{this, "_noteSpeed"};
    Wired<OptionSpinnerItem> _noteSize{this, "_noteSize"};
    Wired<OptionSpinnerItem> _longLineAlpha{this, "_longLineAlpha"};
    Wired<Button> _preBackColorInfoButton{this, "_preBackColorInfoButton"};
    Wired<OptionSpinnerItem> _preBackColor{this, "_preBackColor"};
    Wired<Button> _autoColorInfoButton{this, "_autoColorInfoButton"};
    Wired<OptionSpinnerItem> _autoColor{this, "_autoColor"};
    Wired<Button> _latencyInfoButton{this, "_latencyInfoButton"};
    Wired<OptionSpinnerItem> _latency{this, "_latency"};
    Wired<Button> _autoAdjustButton{this, "_autoAdjustButton"};
    Wired<Button> _tapTimingInfoButton{this, "_tapTimingInfoButton"};
    Wired<OptionSpinnerItem> _tapTiming{this, "_tapTiming"};
    Wired<Button> _evaluationTypeInfoButton{this, "_evaluationTypeInfoButton"};
    Wired<Toggle[]> _evaluationTypeToggles{this, "_evaluationTypeToggles"};
    Wired<OptionSpinnerItem> _evaluationRange{this, "_evaluationRange"};
    Wired<OptionSpinnerItem> _evaluationHeight{this, "_evaluationHeight"};
};
