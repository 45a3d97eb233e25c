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

    // If `type` is an audition, the player does not own the cards yet. The panel then shows how many shells the player
    // would get for duplicates by keeping these cards.
    Task<> PrepareGachaResultsAsync(GachaCards drawCards, bool isRenderImmediately, GachaType type,
                                    bool canShowCardDetail);
    // Lets the cards appear, calls `onShowedCards`, and then turns the duplicates over. Does nothing if the panel was
    // prepared with `isRenderImmediately`.
    Task<> PlayShowAnimationAsync(std::function<void()> onShowedCards, CancelToken token);
    // Shows the heading "Result 1" for `sequence` 0, "Result 2" for 1, and so on.
    void SetResultSequence(int sequence);

private:
    void ShowShells(int soundShells, GachaType type);
    std::vector<Ref<GachaResultIcon>> ShownIcons() const;
    std::vector<Ref<GachaResultIcon>> ShownDuplicates() const;

    Wired<Rect> _frame{this, "_frame"}; // surrounds the cards; wider if there are more than ten
    Wired<Label> _soundShellAttention{this, "_soundShellAttention", Optional};
    Wired<StockItemAmountChangeView> _soundShellAmountChange{this, "_soundShellAmountChange", Optional};
    Wired<Label> _resultText{this, "_resultText", Optional};
    float _frameWidth = 0; // the width of `_frame` in the layout; 0 until it is known
    bool _isRenderImmediately = false;
    int _latestRequest = 0;
};
