#include "features/events/raid/RaidBossSelectListView.h"

#include "core/Format.h"
#include "engine/widgets/ScrollView.h"
#include "features/cards/decks/DeckEventView.h"
#include "features/events/raid/GaugeMilestone.h"
#include "features/events/ranking/EventRankingPresenter.h"
#include "framework/ui/OnPress.h"
#include "master/events/RaidBossMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

using Shared::Services::RaidBossInfo;

REGISTER_COMPONENT(RaidBossSelectCell);
REGISTER_COMPONENT(RaidBossSelectListView);

void RaidBossSelectCell::UpdateData(const RaidBossInfo& info)
{
    _info = info;
    const RaidBossMaster* boss = info.Master();
    _roomTypeHeader->GetNode()->Parent()->SetActive(Context.IsBossSelect);
    _roomTypeHeader->SetText(Context.IsMulti ? "Multi" : "Solo");
    _bossNumber->SetText(Format(CommonTextType::RaidBossNoWithFormat, info.Number));

    _gauge->Initialize(info);
    _gauge->SetFillAmount(boss->GetHpRate(static_cast<float>(info.CurrentHp())));
    _hpPercentageBeforePoint->SetText(boss->GetHpPercentageString(info.CurrentHp()));
    const bool isPast = !Context.IsBossSelect && info.IsPastRaid();
    _dimmerOverlay->SetActive(isPast);
    _backgroundImage->SetMaterial(isPast ? *_imageEffect : nullptr);

    _rankingPress.End();
    _rankingPress = OnPress(this, _showRankingButton, [info] { EventRankingPresenter::LoadRaid(info); });
    if (_specificView)
        _specificView->SetData(boss);

    const bool isBig = boss->UseRandomUnitImage && Context.IsBossSelect;
    const std::string path =
        Format("ondemand/raid_room_banner/raid_room_banner_{0:00}{1}.png", info.BossId, isBig ? "_big" : "");
    ShowTexture(path, _backgroundImage, LoadingLook::Transparent);
}

void RaidBossSelectListView::SetList(std::vector<RaidBossInfo> bosses, float contentPosition)
{
    if (_cellCursor)
        _cellCursor->SetActive(false);
    std::erase_if(bosses, [](const RaidBossInfo& boss) { return !boss.Master(); });
    const float width = static_cast<float>(bosses.size()) * _itemAndSpacingSize.x - _spacing->x + 2 * _padding->x;
    GetRect()->SetWidth(std::min(width, GetNode()->Parent()->GetRect()->Width()));
    SelectableHorizontalGridListManager::SetList(std::move(bosses), contentPosition);
}

void RaidBossSelectListView::Select(const RaidBossInfo& info)
{
    if (!_cellCursor || _dataList.size() < 2)
        return;
    for (const Ref<RaidBossSelectCell>& cell : _listItemViewList) {
        if (cell->Info().BossId != info.BossId)
            continue;
        _cellCursor->SetActive(true);
        _cellCursor->GetNode()->SetParent(cell->GetNode());
        _cellCursor->SetPosition({});
    }
}
