#pragma once

#include "features/music/select/IMusicSelectModel.h"

// The panel beside a song list, which shows the chosen chart. Each screen brings its own.
class MusicSelectWindowBase : public Component {
public:
    virtual void OnSelectChart(ChartItem chart) = 0;
    virtual bool IsMedley() const { return false; }
};
