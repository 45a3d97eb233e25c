#pragma once

#include "engine/graphics/Texture.h"
#include "features/gacha/draw/GachaAnimationCharacterColorData.h"
#include "framework/scene/ModuleBase.h"

class GachaAnimationAnniversarySilhouette;
class GachaAnimationModel;
class GachaAnimationNextMemberAnimation;
class GachaAnimationPostEffectApplyer;
class GachaAnimationWhoAreYouAnimation;

// A tool for working on the animation of the rarest cards. It plays the animation for one card again and again, while
// you change the layout.
class PreviewGachaAnimation : public ModuleBase {
public:
    // Loads the card and starts the animation, which then repeats for as long as this module exists.
    Task<> InitializeAsync() override;

    // Returns the colours that the layout sets. With `_useColorData`, they replace the character's own.
    GachaAnimationCharacterColorData AnniversaryColorData() const;

private:
    Task<> PlayForeverAsync(std::shared_ptr<GachaAnimationModel> model);
    Task<> PlayNextMemberAsync(std::shared_ptr<GachaAnimationModel> model);
    Task<> PlayWhoAreYouAsync();

    Wired<GachaAnimationPostEffectApplyer> _effectApplyer{this, "_effectApplyer"};
    Setting<bool> _playNextMember{this, "_playNextMember", true};
    // How many rank-ups are played. In a draw, there are at most 2. With 0, this part of the animation is left out.
    Setting<int> _rankUpCount{this, "_rankUpCount", 1};
    Wired<GachaAnimationNextMemberAnimation> _nextMember{this, "_nextMember"};
    Setting<bool> _playWhoAreYou{this, "_playWhoAreYou", true};
    Wired<GachaAnimationWhoAreYouAnimation> _whoAreYou{this, "_whoAreYou"};
    Setting<bool> _playSilhouette{this, "_playSilhouette", true};
    Wired<GachaAnimationAnniversarySilhouette> _anniversarySilhouette{this, "_anniversarySilhouette"};
    Setting<float> _repeatInterval{this, "_repeatInterval", 1};
    Setting<int> _cardId{this, "_cardId"};
    // If these two pictures are set, they replace the card's own.
    Setting<std::shared_ptr<Texture>> _charaSilhouette0{this, "_charaSilhouette0"};
    Setting<std::shared_ptr<Texture>> _charaSilhouette1{this, "_charaSilhouette1"};
    Setting<bool> _useColorData{this, "_useColorData"};
    Setting<Color> _mainColor{this, "mainColor"};
    Setting<Color> _charaColor{this, "charaColor"};
    Setting<Color> _charaBlackColor{this, "charaBlackColor"};
    Setting<Color> _charaWhiteColor{this, "charaWhiteColor"};
    Setting<Color> _flareColor{this, "flareColor"};
    Setting<Color> _particleColor{this, "particleColor"};
};
