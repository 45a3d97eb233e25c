#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class ExchangeShopButtonCellGaugeList;
class StockItemOneLineView;
struct ExchangeMaster;

struct ExchangeShopEntry {
    const ExchangeMaster* Master = nullptr;
    // In a vote, the number of votes for each candidate, sorted by the candidates' ids. Empty for other shops.
    std::vector<int> Counts;
};

// A shop's banner, with the stocks that the shop takes as payment and the date on which it closes.
class ExchangeShopButtonCell : public SelectableListItemViewBase<ExchangeShopEntry> {
public:
    void UpdateData(const ExchangeShopEntry& entry) override;

private:
    // The shop's name, for as long as the banner is loading. The banner contains the name too, and covers this label.
    Wired<Label> _nameText{this, "_nameText"};
    Wired<TextureImage> _bannerImage{this, "_bannerImage"};
    Wired<StockItemOneLineView> _requiredStockView{this, "_requiredStockView"};
    // The parent node of this label is the plate behind the text. The plate is hidden if the shop stays open for a year
    // or more.
    Wired<Label> _deadlineDate{this, "_deadlineDate"};
    Wired<ExchangeShopButtonCellGaugeList> _paramGaugeList{this, "_paramGaugeList"};
};

class ExchangeShopButtonView : public SelectableVerticalGridListManager<ExchangeShopButtonCell, ExchangeShopEntry> {};
