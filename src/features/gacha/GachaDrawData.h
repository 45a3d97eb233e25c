#pragma once

#include "shared/services/GachaRecords.h"

struct GachaDrawMaster;

// A draw that the server has made. The animation and the results screen share this object.
class GachaDrawData {
public:
    // `rouletteIds` are the ids of the effects that the player won at the gacha's roulette before this draw, the oldest
    // first.
    GachaDrawData(Shared::Services::GachaResponse response, const GachaDrawMaster* master,
                  std::vector<int> rouletteIds = {});

    Shared::Services::GachaResponse Response;
    const GachaDrawMaster* const Master;
    const Date DrawDate;
    const std::vector<int> RouletteIds;
    // How many diamonds, tickets or other items the player paid. With some tickets, the player can pay for several
    // draws at once, so this can be more than the price of one draw. In an audition, it is the price for keeping a
    // candidate, which has not been paid yet.
    int PaidAmount;

    // True until the results have been shown for the first time.
    bool IsFirstView() const { return _isFirstView; }
    void UpdateFirstViewFlag() { _isFirstView = false; }
    // The index of the results page that was shown last.
    int ResultIndex() const { return _resultIndex; }
    void UpdateResultIndex(int index) { _resultIndex = index; }
    // How many drawn cards already count towards the next select bonus. Taken from the server's reply to this draw, and
    // updated when the player has chosen a bonus.
    int SelectBonusCount() const { return _selectBonusCount; }
    void UpdateSelectBonusCount(int count) { _selectBonusCount = count; }

private:
    bool _isFirstView = true;
    int _resultIndex = 0;
    int _selectBonusCount;
};
