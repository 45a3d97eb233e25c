#pragma once

#include "assets/sound/OutgameSE.h"
#include "features/gacha/draw/reveal/GachaAnnouncementBase.h"

class GachaAnimationFlavorText;

// Announces a rare card in the style of its band: with the band's logo and colours, and the card's message.
class GachaAnimationUnitFlavorAnimation : public GachaAnnouncementBase {
public:
    void SetData(const GachaAnimationModel& model);
    void SetFlavorText(std::string text) override;
    Task<> PlayAsync(CancelToken token);

protected:
    Task<> PlayTextAsync() override;

private:
    Wired<GachaAnimationFlavorText> _flavor{this, "_flavor"};
    OutgameSE _cue = OutgameSE::GachaLogoCommon;
};
