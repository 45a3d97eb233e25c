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
    // Raises the number on the screen from the value without the boost to `getExp`, which includes the boost.
    Task<> BoostAnimateAsync(int boostMultiplier, int getExp);
    // `dataList` has one entry for each gauge. A gauge is hidden when its entry is empty.
    Task<> GaugeAnimateAsync(std::vector<std::optional<ExpDiffModel>> dataList);

private:
    Wired<Label> _getExpText{this, "_getExpText"};
    Wired<LiveResultExpGaugeView[]> _gauges{this, "_gauges"};
};
