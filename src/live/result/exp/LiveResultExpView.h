#pragma once

#include "engine/scene/Component.h"

class CardIcon;
class LiveResultRewardEventBoostView;
class LiveResultRewardVoltageBoostView;
class LiveResultUnitCardIcon;
class UnitLogo;
struct LiveResultData;
struct LiveResultExpModel;

// Who stands beside the gauges of the experience page: the deck's cards, and their faces under their bands.
class LiveResultExpView : public Component {
public:
    // Call it once. Done when all pictures are there.
    Task<> SetDataAsync(const LiveResultData& data, const LiveResultExpModel& model);

private:
    void DressUnits();

    Wired<CardIcon[]> _cardIcons{this, "_cardIcons"};
    Wired<Node[]> _supportShares{this, "_supportShares"}; // what support members gain, in words
    // These two by unit id.
    Wired<UnitLogo[]> _unitLogos{this, "_unitLogos"};
    Wired<Node[]> _unitFaceContainers{this, "_unitFaceContainers"};
    Wired<LiveResultUnitCardIcon> _unitFaceBase{this, "_unitFaceBase"};
    Wired<LiveResultRewardEventBoostView> _boostView{this, "_boostView"};
    Wired<LiveResultRewardVoltageBoostView> _voltageBoostView{this, "_voltageBoostView"};
};
