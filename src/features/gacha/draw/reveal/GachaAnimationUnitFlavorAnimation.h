#pragma once

#include "assets/sound/OutgameSE.h"
#include "features/gacha/draw/reveal/GachaAnnouncementBase.h"

class GachaAnimationFlavorText;

// A band announces one of its rare cards: with its sign and its colours, and what the card says.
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
