#include "features/profile/figures/ClearCountView.h"

#include "features/profile/figures/ClearCountDetailCell.h"
#include "features/profile/figures/ClearCountDetailPopUp.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"

using Shared::Objects::ClearRank;

REGISTER_COMPONENT(ClearCountView);

void ClearCountView::SetData(ClearInfoMap clearInfos, const std::vector<ProfileAccessType>& disableTypes)
{
    _clearInfos = std::move(clearInfos);
    _hidesClears = std::ranges::count(disableTypes, ProfileAccessType::ClearMusicCount) > 0;
    _hidesFullCombos = std::ranges::count(disableTypes, ProfileAccessType::FullComboMusicCount) > 0;
    _clearCountCell->SetData(CalcClearCounts(ClearRank::Normal), {}, _hidesClears);
    _fullComboCell->SetData(CalcClearCounts(ClearRank::AssistFullCombo), {}, _hidesFullCombos);
    _showDetailButton->SetActive(!_hidesClears || !_hidesFullCombos);
}

void ClearCountView::OnWake()
{
    OnPress(this, _showDetailButton,
            [this] { return OpenPopupAsync<ClearCountDetailPopUp>(_clearInfos, _hidesClears, _hidesFullCombos); });
}

ClearCounts ClearCountView::CalcClearCounts(ClearRank borderClearRank) const
{
    return CountCharts(_clearInfos,
                       [&](const Shared::Objects::ClearInfo& info) { return info.ClearRank >= borderClearRank; });
}
