#pragma once

#include "engine/text/Label.h"
#include "live/result/exp/LiveResultExpSlideInPanelBase.h"
#include "ui/gauges/ExpDiffModel.h"

class LiveResultExpGaugeView;

// One kind of experience: how much was gained, and the gauges into which it flows.
class LiveResultExpGroupView : public LiveResultExpSlideInPanelBase {
public:
    static constexpr float GaugeAnimateSeconds = 0.5f;

    Task<> ShowExpAsync(int exp);
    // Counts up to `getExp`, which includes the boost.
    Task<> BoostAnimateAsync(int boostMultiplier, int getExp);
    // One for each gauge; a gauge without one is hidden.
    Task<> GaugeAnimateAsync(std::vector<std::optional<ExpDiffModel>> dataList);

private:
    Wired<Label> _getExpText{this, "_getExpText"};
    Wired<LiveResultExpGaugeView[]> _gauges{this, "_gauges"};
};
