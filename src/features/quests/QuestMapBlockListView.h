#pragma once

#include "engine/motion/Tween.h"
#include "features/quests/QuestMapBlock.h"
#include "framework/AutoCancellationTokenSource.h"
#include "ui/lists/SelectableHorizontalGridListManager.h"

class SDCharacter;

// The blocks of a quest map side by side, and on one of them the walker, who jumps from block to block.
class QuestMapBlockListView
    : public SelectableHorizontalGridListManager<QuestMapBlock, QuestBlockData, std::shared_ptr<QuestMapModel>> {
public:
    // Of the walker's feet.
    static constexpr float DefaultCharacterYaxis = -177.7f;

    // Once, before the first list.
    Task<> InitializeAsync(std::shared_ptr<QuestMapModel> context);
    void SetList(std::vector<QuestBlockData> blocks, float contentPosition = 0) override;

    // Brings the block to the middle.
    void ScrollTo(int index, float duration);
    // Where the middle of the view is: 0 at the first block, 1 at the second.
    const Stream<float>& OnScrollView() const { return _onScrollView; }

    // The walker goes on to this block, which is then the selected one.
    Task<> PlayProceedAsync(int index);
    // The walker celebrates, and the selected block gives its reward.
    Task<> PlayRewardAnimationAsync();

private:
    using SelectableHorizontalGridListManager::ScrollTo;

    void OnScroll() override;
    void TapBlock(const QuestBlockData& block);
    void PutWalkerOn(int index);
    // Without a duration it takes its time by the way.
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
