#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class ExchangeShopButtonCellGaugeList;
class StockItemOneLineView;
struct ExchangeMaster;

struct ExchangeShopEntry {
    const ExchangeMaster* Master = nullptr;
    // Of a vote: each candidate's total, in the order of their ids.
    std::vector<int> Counts;
};

// A shop's banner, with what it takes and when it closes.
class ExchangeShopButtonCell : public SelectableListItemViewBase<ExchangeShopEntry> {
public:
    void UpdateData(const ExchangeShopEntry& entry) override;

private:
    // Seen until the banner, which has its own writing, covers it.
    Wired<Label> _nameText{this, "_nameText"};
    Wired<TextureImage> _bannerImage{this, "_bannerImage"};
    Wired<StockItemOneLineView> _requiredStockView{this, "_requiredStockView"};
    // It comes and goes with its parent.
    Wired<Label> _deadlineDate{this, "_deadlineDate"};
    Wired<ExchangeShopButtonCellGaugeList> _paramGaugeList{this, "_paramGaugeList"};
};

class ExchangeShopButtonView : public SelectableVerticalGridListManager<ExchangeShopButtonCell, ExchangeShopEntry> {};
