#include "features/tower/TowerStageListView.h"

#include "core/Format.h"
#include "engine/layout/CloneShown.h"
#include "master/quests/QuestMaster.h"
#include "shared/helpers/EnumHelper.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(TowerStageListCell);
REGISTER_COMPONENT(TowerStageListView);

void TowerStageListCell::UpdateData(const TowerStageListData& floor)
{
    const std::vector<const RewardMaster*> rewards = floor.Master->Rewards();
    _rewardIcon->SetActive(!rewards.empty());
    if (!rewards.empty())
        _rewardIcon->SetIconAsync(rewards.front()->ToReward()).Forget();

    const bool isLocked = floor.Status == TowerStageStatus::Locked;
    _getStamp->SetActive(floor.Status == TowerStageStatus::Cleared);
    _lockPanel->SetActive(isLocked);
    _floorButton->SetInteractable(!isLocked);
    _name->SetText(floor.Master->StageName());
    _targetScore->SetText(Format(EnumText(QuestConditionType::Score), floor.Master->TargetScore));
    _highScore->SetText(floor.HighScore < 1 ? "-" : std::to_string(floor.HighScore));

    TransformExtensions::DestroyChildren(_jacketContainer);
    for (const MusicMaster* music : floor.Master->Musics()) {
        const auto jacket = CloneShown(_jacketImage, _jacketContainer);
        ShowTexture(music->GetTextureAsync(true), jacket);
    }
}

void TowerStageListView::CenterOn(int index, float duration)
{
    UpdateSelection(index, {.Mode = ScrollSnapMode::Center, .SnapDuration = duration, .DelayTime = 0.01f});
}
