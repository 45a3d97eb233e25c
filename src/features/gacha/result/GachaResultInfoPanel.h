#pragma once

#include "engine/tasks/CancelToken.h"
#include "features/gacha/result/GachaResultIcon.h"
#include "ui/pools/ReusableList.h"

class StockItemAmountChangeView;
enum class GachaType;

// The cards of one draw, and the shells that came with those which the player had already.
class GachaResultInfoPanel : public ReusableList<GachaResultIcon> {
public:
    using GachaCards = std::vector<Shared::Services::GachaCard>;

    // `type`: an audition gives nothing yet, so the shells are announced.
    Task<> PrepareGachaResultsAsync(GachaCards drawCards, bool isRenderImmediately, GachaType type,
                                    bool canShowCardDetail);
    // Lets the cards appear, calls `onShowedCards`, and then shows what became of them. After an immediate rendering it
    // does nothing.
    Task<> PlayShowAnimationAsync(std::function<void()> onShowedCards, CancelToken token);
    // "Result 1" for 0.
    void SetResultSequence(int sequence);

private:
    void ShowShells(int soundShells, GachaType type);
    std::vector<Ref<GachaResultIcon>> ShownIcons() const;
    std::vector<Ref<GachaResultIcon>> ShownDuplicates() const;

    Wired<Rect> _frame{this, "_frame"}; // around the container
    Wired<Label> _soundShellAttention{this, "_soundShellAttention", Optional};
    Wired<StockItemAmountChangeView> _soundShellAmountChange{this, "_soundShellAmountChange", Optional};
    Wired<Label> _resultText{this, "_resultText", Optional};
    float _frameWidth = 0; // as the layout has it
    bool _isRenderImmediately = false;
    int _latestRequest = 0;
};
