#pragma once

#include "ui/gauges/ExpDiffModel.h"
#include "ui/scrolling/HorizontalSlidingView.h"

class LiveResultExpGaugeView;
class UnitLogo;

namespace Engine {
class Label;
}

// A banner that shows how much experience a band has gained from a story in the town.
class MapExpGaugeCell : public HorizontalSlidingCell {
public:
    // The pair consists of the band's unit id and the change of its experience.
    void Initialize(const std::pair<int, ExpDiffModel>& change);

protected:
    Task<> WaitStandbyAnimationAsync(CancelToken token) override;

private:
    Wired<LiveResultExpGaugeView> _expGauge{this, "_expGauge"};
    Wired<Label> _expText{this, "_expText"};
    Wired<Rect> _expTextRect{this, "_expTextRect"};
    Wired<UnitLogo> _unitLogo{this, "_unitLogo"};
    Setting<float> _expTextStartPositionY{this, "_expTextStartPositionY", -73.3f};

    std::optional<ExpDiffModel> _model;
};

class MapExpGaugeView : public HorizontalSlidingView<MapExpGaugeCell, std::pair<int, ExpDiffModel>> {};
