#pragma once

#include "engine/scene/Component.h"

class CardIcon;
class LiveResultRewardEventBoostView;
class LiveResultRewardVoltageBoostView;
class LiveResultUnitCardIcon;
class UnitLogo;
struct LiveResultData;
struct LiveResultExpModel;

// The pictures beside the gauges of the experience page: the deck's cards, and for each band the faces of those members
// who have played.
class LiveResultExpView : public Component {
public:
    // Call it only once. The task ends when all pictures have loaded.
    Task<> SetDataAsync(const LiveResultData& data, const LiveResultExpModel& model);

private:
    void DressUnits();

    Wired<CardIcon[]> _cardIcons{this, "_cardIcons"};
    Wired<Node[]> _supportShares{this, "_supportShares"}; // texts which say that support members gain less
    // `_unitLogos` and `_unitFaceContainers` are indexed by unit id.
    Wired<UnitLogo[]> _unitLogos{this, "_unitLogos"};
    Wired<Node[]> _unitFaceContainers{this, "_unitFaceContainers"};
    Wired<LiveResultUnitCardIcon> _unitFaceBase{this, "_unitFaceBase"};
    Wired<LiveResultRewardEventBoostView> _boostView{this, "_boostView"};
    Wired<LiveResultRewardVoltageBoostView> _voltageBoostView{this, "_voltageBoostView"};
};
