#pragma once

// What tells that a live's gains were multiplied. Of the two badges one at most is shown, by what has paid for it.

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

// A band across the screen, for stamina.
class LiveResultBoostRewardCutIn : public Component {
public:
    // Done at once below 2.
    Task<> ShowAsync(int boostMultiplier);

private:
    Wired<Label> _voltageCountText{this, "_voltageCountText"};
    Wired<Label> _boostMultiplierText{this, "_boostMultiplierText"};
    Wired<ClipPlayer> _boostAnimation{this, "_boostAnimation"};
};
