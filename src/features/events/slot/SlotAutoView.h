#pragma once

#include "engine/text/Label.h"

struct SlotAutoSaveData;

// Shows what the slot machine has given so far in an automatic run.
class SlotAutoView : public Component {
public:
    void Show(const SlotAutoSaveData& record);
    void Render(const SlotAutoSaveData& record);

private:
    Wired<Label> _stockAmountText{this, "_stockAmountText"};
    Wired<Label> _useAmountText{this, "_useAmountText", Optional};
    Wired<Label> _playCountText{this, "_playCountText", Optional};
    Wired<Label> _maxCountText{this, "_maxCountText", Optional};
    Wired<Label[]> _effectCountTexts{this, "_effectCountTexts"}; // jackpots, wins, misses
    Wired<Label> _chanceCountText{this, "_chanceCountText"};
};
