#include "features/profile/figures/ClearCountDetailPopUp.h"

#include "engine/layout/CloneShown.h"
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
        CloneShown(_cellBase)->SetData(CountCharts(clearInfos, hasRank), EnumText(rank),
                                       rank == Normal ? isClearCountDisable : isFullComboDisable);
    }
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
