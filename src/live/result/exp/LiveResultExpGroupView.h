#pragma once

#include "engine/text/Label.h"
#include "live/result/exp/LiveResultExpSlideInPanelBase.h"
#include "ui/gauges/ExpDiffModel.h"

class LiveResultExpGaugeView;

// One kind of experience, such as the cards' affection: how much was gained, and the gauges that it fills.
class LiveResultExpGroupView : public LiveResultExpSlideInPanelBase {
public:
    static constexpr float GaugeAnimateSeconds = 0.5f;

    Task<> ShowExpAsync(int exp);
    // Counts up to `getExp`, which already includes the boost, from the value without it.
    Task<> BoostAnimateAsync(int boostMultiplier, int getExp);
    // `dataList` has one entry for each gauge. Gauges whose entry is empty are hidden.
    Task<> GaugeAnimateAsync(std::vector<std::optional<ExpDiffModel>> dataList);

private:
    Wired<Label> _getExpText{this, "_getExpText"};
    Wired<LiveResultExpGaugeView[]> _gauges{this, "_gauges"};
};
