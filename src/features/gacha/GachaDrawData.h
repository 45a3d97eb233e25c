#pragma once

#include "shared/services/GachaRecords.h"

struct GachaDrawMaster;

// A draw on its way from the payment through its performance to the results, which share it.
class GachaDrawData {
public:
    // `rouletteIds`: the roulette slots that were won before this draw, in that order.
    GachaDrawData(Shared::Services::GachaResponse response, const GachaDrawMaster* master,
                  std::vector<int> rouletteIds = {});

    Shared::Services::GachaResponse Response;
    const GachaDrawMaster* const Master;
    const Date DrawDate;
    const std::vector<int> RouletteIds;
    // How much of the draw's item was paid: several tickets may be used at once.
    int PaidAmount;

    // Until the results have been shown once.
    bool IsFirstView() const { return _isFirstView; }
    void UpdateFirstViewFlag() { _isFirstView = false; }
    // The page of the results that was shown last.
    int ResultIndex() const { return _resultIndex; }
    void UpdateResultIndex(int index) { _resultIndex = index; }
    // Less than the response tells once the player has chosen a bonus.
    int SelectBonusCount() const { return _selectBonusCount; }
    void UpdateSelectBonusCount(int count) { _selectBonusCount = count; }

private:
    bool _isFirstView = true;
    int _resultIndex = 0;
    int _selectBonusCount;
};
