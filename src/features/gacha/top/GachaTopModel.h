#pragma once

#include "engine/streams/Property.h"
#include "shared/services/GachaRecords.h"

struct CardMaster;
struct GachaDrawMaster;
struct GachaMaster;

// The state of the gacha screen while it is open: which gachas there are, which one is shown, and how the player can
// draw from it.
class GachaTopModel : public Owner {
public:
    // One of the screen's draw buttons.
    struct DrawOption {
        const GachaDrawMaster* Draw = nullptr;
        int DrawnCount = 0;
        // The current step, from 1, if the gacha has steps. In an audition, the number of draws so far. Otherwise 0.
        int Step = 0;
        bool CanDraw = false;
    };

    // Selects the gacha that is shown first: one with a free draw, else an audition that is not finished, else one that
    // the player has not looked at yet, else the one that was shown last. With `forceSelectLastCheckedGachaIndex`, only
    // the last of these rules applies.
    GachaTopModel(Shared::Services::GachaStatus status, bool forceSelectLastCheckedGachaIndex);

    const Shared::Services::GachaStatus& Status() const { return _status; }
    const std::vector<const GachaMaster*>& GachaMasters() const { return _gachaMasters; }

    // Null if there are no gachas to show. When the selection changes, ShowCard and IsLive2DMode are reset before any
    // other subscriber of this property is called.
    Property<const GachaMaster*> SelectedGachaMaster;
    Property<const CardMaster*> ShowCard; // the pick-up card that the background shows, or null
    Property<bool> IsLive2DMode;

    // -1 when nothing is selected.
    int SelectedGachaIndex() const;
    void SelectGacha(int index);

    std::vector<const CardMaster*> PickupCards() const;
    bool HasPickupCard() const { return !PickupCards().empty(); }
    bool HasSpecificBG() const;
    // Returns the pick-up card that follows the one on the screen. After the last card, returns the first one. Returns
    // null if the gacha has no pick-up cards.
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
