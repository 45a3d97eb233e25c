#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"
#include "features/cards/illust/PremiumCardManager.h"
#include "features/cards/training/UpgradeAnimation.h"

class AnimationEventReceiver;
class RarityStarIcon;

// The animation after a limit break. The illustration fills the screen, and changes if the card has got a new one. Then
// one more of the bars that show the card's rarity lights up. The code calls these bars stars.
class LimitBreakAnimation : public UpgradeAnimation {
public:
    Task<> AnimateAsync(Shared::Objects::Card cardBefore, Shared::Objects::Card cardAfter,
                        int prevCharacterRank) override;

private:
    Task<> LoadIllustrationsAsync(Shared::Objects::Card cardBefore, Shared::Objects::Card cardAfter);
    Task<> LightNewStarAsync(int slot);

    Wired<ClipPlayer> _animation{this, "_animation"};
    Setting<std::string> _premiumClip{this, "_premiumClip"};
    Setting<std::string> _noChangeClip{this, "_noChangeClip"};
    WiredList<Graphic> _crystals{this, "_crystals"};
    // One colour for each attribute, beginning with attribute 1.
    Setting<std::vector<Color>> _crystalColors{this, "_crystalColors"};
    Wired<TextureImage> _beforeImage{this, "_beforeImage"};
    Wired<TextureImage> _afterImage{this, "_afterImage"};
    Wired<RarityStarIcon> _stars{this, "_stars"};
    Wired<ClipPlayer> _starAnimation{this, "_starAnimation"};
    // The bar that this limit break lights up. The code calls these bars stars. The new bar flies to its place among
    // the others. LightNewStarAsync() expects the place of the first bar at the origin of the parent node.
    Wired<ClipPlayer> _newStar{this, "_newStar"};
    Wired<AnimationEventReceiver> _newStarEventReceiver{this, "_newStarEventReceiver"};
    Wired<Graphic> _limitBreakRarityStar{this, "_limitBreakRarityStar"};
    CardIllustSource _source;
};
