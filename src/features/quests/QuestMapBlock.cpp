#include "features/quests/QuestMapBlock.h"

#include "core/Utf8.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "engine/text/Label.h"
#include "master/items/RewardMaster.h"
#include "master/quests/QuestMaster.h"
#include "ui/items/RewardIcon.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(QuestMapBlock);

namespace {

constexpr std::size_t longestStandingName = 12;

} // namespace

void QuestMapBlock::UpdateData(const QuestBlockData& data)
{
    _data = data;
    _blockImage->SetPicture(At(*_blockSprites, static_cast<int>(data.Status)));
    SetRewardIcon(data.Status == QuestBlockUnlockStatus::Cleared);
    _lockIcon->SetActive(data.Status == QuestBlockUnlockStatus::Locked);
    _blockNameArea->SetActive(IsSelected());
    if (IsSelected())
        ShowName(data.Master->BlockName());
    _road->SetActive(!IsLast());
}

void QuestMapBlock::ShowName(const std::string& name)
{
    constexpr float FadeSeconds = 0.2f;
    const bool fits = Utf8::Length(name) <= longestStandingName;
    _normalBlockName->SetActive(fits);
    _loopBlockName->SetActive(!fits);
    if (fits)
        _normalBlockName->SetText(name);
    else
        _loopBlockName->Run(name);
    _blockNameCanvas->SetAlpha(0);
    Animate(this, Animated::Alpha(_blockNameCanvas), 1, FadeSeconds);
}

// Shows the reward for clearing the block, or for playing it again once it is cleared. Hides the icon when the reward's
// row is missing from the tables.
void QuestMapBlock::SetRewardIcon(bool isCleared)
{
    const QuestBlockMaster& block = *_data.Master;
    const std::vector<int>& rewards = isCleared ? block.LoopRewardsPrimaryKey : block.FirstRewardsPrimaryKey;
    const RewardMaster* reward = rewards.empty() ? nullptr : RewardMaster::GetOrDefault(rewards.front());
    _rewardIcon->SetActive(reward != nullptr);
    if (!reward)
        return;
    _rewardIcon->SetIconAsync(reward->ToReward()).Forget();
    _rewardIcon->OnClick().RemoveAll(); // this function runs at every update, and must not add the handler twice
    _rewardIcon->OnClick().Add(this, [this] { OnSelected().Invoke(); });
}

Task<> QuestMapBlock::PlayRewardAnimationAsync()
{
    co_await _rewardAnimation->PlayToEnd("TakeReward");
    SetRewardIcon(true);
    co_await _rewardAnimation->PlayToEnd("ShowReward");
}
