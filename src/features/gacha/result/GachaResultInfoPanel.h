#pragma once

#include "engine/tasks/CancelToken.h"
#include "features/gacha/result/GachaResultIcon.h"
#include "ui/pools/ReusableList.h"

class StockItemAmountChangeView;
enum class GachaType;

// Shows the cards of one draw, and how many shells the player got for duplicates.
class GachaResultInfoPanel : public ReusableList<GachaResultIcon> {
public:
    using GachaCards = std::vector<Shared::Services::GachaCard>;

    // If `type` is an audition, the player has not received anything yet. Then the panel tells how many shells there
    // would be.
    Task<> PrepareGachaResultsAsync(GachaCards drawCards, bool isRenderImmediately, GachaType type,
                                    bool canShowCardDetail);
    // Lets the cards appear, calls `onShowedCards`, and then turns the duplicates over. Does nothing if the panel was
    // prepared with `isRenderImmediately`.
    Task<> PlayShowAnimationAsync(std::function<void()> onShowedCards, CancelToken token);
    // Shows the number of the result. It counts from 1, so for 0 the text is "Result 1".
    void SetResultSequence(int sequence);

private:
    void ShowShells(int soundShells, GachaType type);
    std::vector<Ref<GachaResultIcon>> ShownIcons() const;
    std::vector<Ref<GachaResultIcon>> ShownDuplicates() const;

    Wired<Rect> _frame{this, "_frame"}; // around the container
    Wired<Label> _soundShellAttention{this, "_soundShellAttention", Optional};
    Wired<StockItemAmountChangeView> _soundShellAmountChange{this, "_soundShellAmountChange", Optional};
    Wired<Label> _resultText{this, "_resultText", Optional};
    float _frameWidth = 0; // the width that the layout gives it
    bool _isRenderImmediately = false;
    int _latestRequest = 0;
};
