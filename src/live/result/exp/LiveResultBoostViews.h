#pragma once

// These views tell the player that the rewards of a live have been multiplied by a boost. The first is shown when the
// boost was paid with an event's items, the other two when it was paid with stamina.

#include "engine/graphics/Image.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"

struct LiveResultData;

class LiveResultRewardEventBoostView : public Component {
public:
    void SetData(const LiveResultData& data);

private:
    Wired<Label> _multiplier{this, "_multiplier"};
    Wired<Label> _text{this, "_text"};
    Wired<Image> _icon{this, "_icon"};
};

class LiveResultRewardVoltageBoostView : public Component {
public:
    void SetData(const LiveResultData& data);

private:
    Wired<Label> _count{this, "_count"};
    Wired<Label> _multiplier{this, "_multiplier"};
};

// An animated strip across the screen that announces a boost paid with stamina.
class LiveResultBoostRewardCutIn : public Component {
public:
    // Does nothing when the multiplier is below 2.
    Task<> ShowAsync(int boostMultiplier);

private:
    Wired<Label> _voltageCountText{this, "_voltageCountText"};
    Wired<Label> _boostMultiplierText{this, "_boostMultiplierText"};
    Wired<ClipPlayer> _boostAnimation{this, "_boostAnimation"};
};
