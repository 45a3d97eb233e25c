#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/services/EventData.h"

class LiveResultRewardEventBoostView;
class LiveResultRewardVoltageBoostView;
class SlotCommonView;
struct EventMaster;
struct LiveResultData;

// Counts up the medals for the slot machine: first those that the live itself has earned, then the deck's bonus, and
// last the boost.
class LiveResultEventSlotModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    // The screen counts the medals up in up to three stages. Each stage takes `duration` seconds, and so does each
    // pause between two stages. The player's stock must already include the new medals.
    Task<> InitializeAsync(const EventMaster* master, std::shared_ptr<Shared::Services::EventSlotData> eventSlotData,
                           std::shared_ptr<const LiveResultData> resultData, float duration);
    Task<> FinishOpenAsync() override;

private:
    Task<> CountAsync(int from, int to);

    Wired<SlotCommonView> _slotCommonView{this, "_slotCommonView"};
    Wired<Image> _stockIcon{this, "_stockIcon"};
    Wired<Label> _stockName{this, "_stockName"};
    Wired<Label> _totalStockPointText{this, "_totalStockPointText"};
    Wired<Label> _getStockPointText{this, "_getStockPointText"};
    Wired<Label> _bonusStockPointText{this, "_bonusStockPointText"};
    Wired<Node> _bonusView{this, "_bonusView"};
    Wired<Label> _boostText{this, "_boostText"};

    float _duration = 0;
    int _cardBonus = 0;
    // The first three are numbers of medals that the live has earned: without any bonus, with the deck's bonus, and
    // with both bonus and boost. _formerTotal is the number of medals that the player had before the live.
    int _earned = 0;
    int _withBonus = 0;
    int _withBoost = 0;
    int _formerTotal = 0;
};
