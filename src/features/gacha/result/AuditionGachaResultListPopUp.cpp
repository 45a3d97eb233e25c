#include "features/gacha/result/AuditionGachaResultListPopUp.h"

#include "master/gacha/GachaMaster.h"

REGISTER_COMPONENT(AuditionGachaResultListCell);
REGISTER_COMPONENT(AuditionGachaResultListView);
REGISTER_COMPONENT(AuditionGachaResultListPopUp, QZVPopupContentBase);

void AuditionGachaResultListCell::UpdateData(const AuditionGachaResultListCellData& data)
{
    _panel->SetResultSequence(data.Sequence);
    _panel
        ->PrepareGachaResultsAsync(data.DrawCards, /*isRenderImmediately*/ true, GachaType::Normal,
                                   /*canShowCardDetail*/ true)
        .Forget();
}

Task<> AuditionGachaResultListPopUp::ShowAsync(std::vector<std::vector<Shared::Services::GachaCard>> auditionCards)
{
    SetTitle(CommonTextType::AuditionGachaResultListHeader);
    co_await AddCloseButtonAsync();
    std::vector<AuditionGachaResultListCellData> rows;
    for (auto& cards : auditionCards)
        rows.push_back({static_cast<int>(rows.size()), std::move(cards)});
    _listView->Initialize();
    _listView->SetList(std::move(rows));
    co_await ShowAsync();
}
