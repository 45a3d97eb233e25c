#pragma once

#include "engine/graphics/Image.h"
#include "features/quests/QuestMapModel.h"
#include "ui/lists/SelectableListItemViewBase.h"

class LoopText;
class RewardIcon;

namespace Engine {
class CanvasGroup;
class ClipPlayer;
class Label;
} // namespace Engine

// One block in the list of a quest map: a stone with the reward for clearing it, and the road to the next block.
class QuestMapBlock : public SelectableListItemViewBase<QuestBlockData, std::shared_ptr<QuestMapModel>> {
public:
    void UpdateData(const QuestBlockData& data) override;

    // Plays the animation in which the player takes the reward. From then on, the block shows the reward for playing it
    // again.
    Task<> PlayRewardAnimationAsync();

private:
    bool IsSelected() const { return Context->SelectedIndex == ID; }
    bool IsLast() const { return ID + 1 == std::ssize(Context->BlockData); }
    void ShowName(const std::string& name);
    void SetRewardIcon(bool isCleared);

    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Node> _lockIcon{this, "_lockIcon"};
    // Indexed by QuestBlockUnlockStatus.
    Setting<std::vector<std::shared_ptr<Picture>>> _blockSprites{this, "_blockSprites"};
    Wired<Image> _blockImage{this, "_blockImage"};
    // Must have the clips "TakeReward" and "ShowReward".
    Wired<ClipPlayer> _rewardAnimation{this, "_rewardAnimation"};
    Wired<Node> _road{this, "_road"};
    Wired<LoopText> _loopBlockName{this, "_loopBlockName"};
    Wired<Label> _normalBlockName{this, "_normalBlockName"};
    Wired<Node> _blockNameArea{this, "_blockNameArea"};
    Wired<CanvasGroup> _blockNameCanvas{this, "_blockNameCanvas"};
    QuestBlockData _data;
};
