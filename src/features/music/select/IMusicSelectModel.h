#pragma once

#include "live/ChartModel.h"

// An item of a song list. Items are compared by their address, not by their chart.
using ChartItem = std::shared_ptr<ChartModel>;

// The data behind a song list: the charts that it shows, and which of them is chosen.
class IMusicSelectModel {
public:
    virtual ~IMusicSelectModel() = default;

    virtual std::vector<ChartItem> CurrentFilteredData() const = 0;
    // The chosen chart, even when the current filter hides it. Null when there is none.
    virtual ChartItem GetSelectedChartModel() const = 0;
    virtual void Select(ChartItem chart) = 0;
    // Chooses another difficulty of the chosen song. Returns false, and changes nothing, when the song has no such
    // chart or the current filter would hide it.
    virtual bool SwitchChartDifficulty(ChartDifficulty difficulty) = 0;

protected:
    // Returns the item for the same song as `chart` in this difficulty. Null if there is none, or if `chart` is null.
    static ChartItem FindSibling(const std::vector<ChartItem>& items, const ChartItem& chart,
                                 ChartDifficulty difficulty);
};
