#pragma once

#include "live/result/LiveResultAnimationPanelBase.h"

class MedleyChartView;
struct LiveResultData;

// The songs of a medley, in the order of play.
class LiveResultMedleyView : public LiveResultAnimationPanelBase {
public:
    Task<> AnimateAsync(std::shared_ptr<LiveResultData> data);

private:
    Wired<MedleyChartView[]> _chartViews{this, "_chartViews"};
};
