#include "features/profile/figures/ClearCountDetailPopUp.h"

#include "engine/layout/Clone.h"
#include "features/profile/figures/ClearCountDetailCell.h"

REGISTER_COMPONENT(ClearCountDetailPopUp, QZVPopupContentBase);

Task<> ClearCountDetailPopUp::ShowAsync(ClearInfoMap clearInfos, bool isClearCountDisable, bool isFullComboDisable)
{
    using enum Shared::Objects::ClearRank;
    SetTitle(CommonTextType::MusicClearNumber);
    for (const auto rank : {Normal, FullCombo, GreatFullCombo, PerfectFullCombo}) {
        const auto hasRank = [rank](const Shared::Objects::ClearInfo& info) {
            return info.GetRankIgnoreAssist() == rank;
        };
        Clone(Ref<ClearCountDetailCell>(_cellBase))
            ->SetData(CountCharts(clearInfos, hasRank), EnumText(rank),
                      rank == Normal ? isClearCountDisable : isFullComboDisable);
    }
    _cellBase->SetActive(false);
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
