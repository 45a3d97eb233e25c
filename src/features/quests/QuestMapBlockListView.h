#pragma once

#include "engine/motion/Tween.h"
#include "features/quests/QuestMapBlock.h"
#include "framework/AutoCancellationTokenSource.h"
#include "ui/lists/SelectableHorizontalGridListManager.h"

class SDCharacter;

// The blocks of a quest map, side by side. On the selected block stands the walker, a small character that jumps from
// block to block.
class QuestMapBlockListView
    : public SelectableHorizontalGridListManager<QuestMapBlock, QuestBlockData, std::shared_ptr<QuestMapModel>> {
public:
    // The y position of the feet of the small character that jumps from block to block.
    static constexpr float DefaultCharacterYaxis = -177.7f;

    // Call it once, before the first SetList().
    Task<> InitializeAsync(std::shared_ptr<QuestMapModel> context);
    void SetList(std::vector<QuestBlockData> blocks, float contentPosition = 0) override;

    // Scrolls the block to the middle of the view. `duration` is in seconds.
    void ScrollTo(int index, float duration);
    // Tells, whenever the list scrolls, which block is in the middle of the view: 0 for the first, 1 for the second,
    // 0.5 halfway between them.
    const Stream<float>& OnScrollView() const { return _onScrollView; }

    // Lets the walker jump to this block, and then selects it.
    Task<> PlayProceedAsync(int index);
    // Lets the walker celebrate, while the selected block hands out its reward.
    Task<> PlayRewardAnimationAsync();

private:
    using SelectableHorizontalGridListManager::ScrollTo;

    void OnScroll() override;
    void TapBlock(const QuestBlockData& block);
    void PutWalkerOn(int index);
    // When `duration` is 0, the time depends on how many blocks the walker has to pass.
    Task<> MoveWalkerAsync(int index, float duration = 0);
    Vector3 PlaceOn(int index) const;
    bool IsVisibleCharacter() const;

    Wired<SDCharacter> _mapCharacter{this, "_mapCharacter"};
    Wired<CanvasGroup> _mapCharacterShadow{this, "_mapCharacterShadow"};
    Wired<Rect> _mapCharacterRect{this, "_mapCharacterRect"};
    int _lastIndex = 0;
    Orvel::AutoCancellationTokenSource _animationCanceller;
    Subject<float> _onScrollView;
};
