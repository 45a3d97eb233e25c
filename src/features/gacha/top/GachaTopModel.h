#pragma once

#include "engine/streams/Property.h"
#include "shared/services/GachaRecords.h"

struct CardMaster;
struct GachaDrawMaster;
struct GachaMaster;

// The gachas that run now, which of them is shown, and what can be drawn from it: the state of one visit.
class GachaTopModel : public Owner {
public:
    // One of the screen's draw buttons.
    struct DrawOption {
        const GachaDrawMaster* Draw = nullptr;
        int DrawnCount = 0;
        int Step = 0; // from 1 on in a step gacha, the number of draws so far in an audition, else 0
        bool CanDraw = false;
    };

    // Opens on the gacha that is most worth a look or, where that is asked for, on the last one that was looked at.
    GachaTopModel(Shared::Services::GachaStatus status, bool forceSelectLastCheckedGachaIndex);

    const Shared::Services::GachaStatus& Status() const { return _status; }
    const std::vector<const GachaMaster*>& GachaMasters() const { return _gachaMasters; }

    // Null when no gacha runs. A change resets the two that follow before anybody else hears of it.
    Property<const GachaMaster*> SelectedGachaMaster;
    Property<const CardMaster*> ShowCard; // the pick-up card behind the buttons, or null
    Property<bool> IsLive2DMode;

    // -1 when nothing is selected.
    int SelectedGachaIndex() const;
    void SelectGacha(int index);

    std::vector<const CardMaster*> PickupCards() const;
    bool HasPickupCard() const { return !PickupCards().empty(); }
    bool HasSpecificBG() const;
    // Null without any.
    const CardMaster* GetPickupNextCard() const;

    bool CanDrawGacha(const GachaDrawMaster* draw) const;
    std::vector<DrawOption> DrawOptions() const;
    Shared::Services::GachaAuditionCount AuditionCount(const GachaMaster* gacha) const;
    std::vector<int> RouletteIds(const GachaMaster* gacha) const;

    const OrderedMap<int, int>& SelectBonusDict() const { return _status.SelectBonusCounts; }
    void UpdateSelectBonus(int gachaId, int selectBonusCount) { _status.SelectBonusCounts[gachaId] = selectBonusCount; }

private:
    int DrawnCount(const GachaDrawMaster* draw) const;
    bool HasDrawsLeft(const GachaDrawMaster* draw) const;
    bool HasFreeDraw(const GachaMaster* gacha) const;
    bool HasOpenAudition(const GachaMaster* gacha) const;
    bool IsEligible(const GachaDrawMaster* draw) const;
    int IndexToOpen(bool forceSelectLastCheckedGachaIndex) const;

    Shared::Services::GachaStatus _status;
    std::vector<const GachaMaster*> _gachaMasters;
};
