#include "features/items/RandomStockListPopup.h"

#include "framework/list/VerticalGridListManager.h"
#include "master/items/StockMaster.h"
#include "ui/items/StockIcon.h"

namespace {

struct RandomStock {
    const RandomStockMaster* Row = nullptr;
    int TotalRate = 0;
};

class RandomStockListCell : public ListItemViewBase<RandomStock> {
public:
    void UpdateData(const RandomStock& data) override
    {
        const RandomStockMaster* row = data.Row;
        _stockIcon->SetIconAsync(row->StockId).Forget();
        _nameText->SetText(Format("{0}x{1}", StockMaster::Get(row->StockId)->Name, row->Amount));
        const float percent = static_cast<float>(row->Rate) * 100 / static_cast<float>(std::max(data.TotalRate, 1));
        _rateText->SetText(Format("{0:0.000}%", static_cast<double>(percent)));
    }

private:
    Wired<StockIcon> _stockIcon{this, "_stockIcon"};
    Wired<Label> _nameText{this, "_nameText"};
    Wired<Label> _rateText{this, "_rateText"};
};

} // namespace

class RandomStockListView : public VerticalGridListManager<RandomStockListCell, RandomStock> {};

REGISTER_COMPONENT(RandomStockListCell);
REGISTER_COMPONENT(RandomStockListView);
REGISTER_COMPONENT(RandomStockListPopup, QZVPopupContentBase);

Task<> RandomStockListPopup::ShowAsync(const StockMaster* stock)
{
    SetTitle(CommonTextType::ProvidingRate, stock->Name);
    const auto rows = RandomStockMaster::Where([stock](const auto* row) { return row->OriginalStockId == stock->Id; });
    int totalRate = 0;
    for (const RandomStockMaster* row : rows)
        totalRate += row->Rate;

    std::vector<RandomStock> contents;
    for (const RandomStockMaster* row : rows)
        contents.push_back({row, totalRate});
    _itemList->Initialize();
    _itemList->SetList(std::move(contents));

    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
