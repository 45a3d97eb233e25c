#pragma once

#include "live/ChartModel.h"

// An item of a song list. Items are told apart by their address.
using ChartItem = std::shared_ptr<ChartModel>;

// What a song list shows, and which of its charts is chosen.
class IMusicSelectModel {
public:
    virtual ~IMusicSelectModel() = default;

    virtual std::vector<ChartItem> CurrentFilteredData() const = 0;
    // It need not be among those that are shown. Null when there is none.
    virtual ChartItem GetSelectedChartModel() const = 0;
    virtual void Select(ChartItem chart) = 0;
    // Goes to another chart of the chosen song. False, with nothing changed, when the list could not show that.
    virtual bool SwitchChartDifficulty(ChartDifficulty difficulty) = 0;

protected:
    // Of the same song; null when there is none, or no chart was given.
    static ChartItem FindSibling(const std::vector<ChartItem>& items, const ChartItem& chart,
                                 ChartDifficulty difficulty);
};
