#pragma once

#include "engine/canvas/Canvas.h"
#include "engine/graphics/LensFlare.h"
#include "engine/graphics/TextureImage.h"
#include "engine/motion/TimelinePlayer.h"
#include "engine/scene/Operation.h"
#include "engine/text/FontMaterial.h"
#include "features/gacha/draw/steps/GachaAnimationSteps.h"
#include "features/gacha/draw/steps/GachaAnimationTapDetector.h"

class GachaAnimationModel;
class GachaAnimationPostEffectApplyer;
class GachaAnimationRankUpAnimation;
class KineticTypoPlayer;
class RarityStarIcon;
struct GachaAnimationCharacterColorData;

// Shows the character of the next card as a silhouette in the dark, while the card's rarity rises step by step. The
// settings that are lists are indexed by rarity, from 0 to 7.
class GachaAnimationNextMemberAnimation : public Component,
                                          public IGachaRarityUpAnimation,
                                          public IGachaRaritySettable,
                                          public IHasPlayableDirector,
                                          public IHasPostEffect {
public:
    void SetRarity(int rarityId) override;
    void SetData(int rarityId, std::shared_ptr<Texture> silhouette, bool isAnniversaryRankUp);

    // Shows the silhouette with its first rarity, and completes when the player taps. The silhouette stays until
    // Hide().
    Task<> PlayFirstRarityAsync(CancelToken token) override;
    Task<> PlayRarityUpAsync(int newRarityId, CancelToken token) override;
    Task<> PlayAnniversaryRarityUpAsync(GachaAnimationCharacterColorData colors, CancelToken token);
    // Plays all rank-ups that the card still has. Returns true if one of them was the special rank-up of the rarest
    // cards, and the player has not skipped it.
    Task<bool> PlayRankUpsAsync(std::shared_ptr<GachaAnimationModel> model,
                                Ref<GachaAnimationPostEffectApplyer> effects, CancelToken token);
    void Hide();

    void PreparePlayable() override;
    Ref<GachaAnimationPostEffect> PostEffect() const override { return _postEffect; }

private:
    void Tint(Color color);
    void PlayRankUpDistortion();

    Wired<Canvas> _canvas{this, "_canvas"}; // enabled while the silhouette is shown
    Wired<TimelinePlayer> _playableDirector{this, "_playableDirector"};
    Wired<GachaAnimationRankUpAnimation> _rankUpAnimation{this, "_rankUpAnimation"};
    Setting<std::vector<Color>> _bgColors{this, "_bgColors"};
    Setting<std::vector<std::shared_ptr<Picture>>> _bgSprites{this, "_bgSprites"};
    Wired<Image> _background{this, "_background"};
    Setting<std::vector<Color>> _flareColors{this, "_flareColors"};
    Wired<LensFlare> _flareController{this, "_flareController"};
    Wired<FlareImage> _flareGlow{this, "_flareGlow"};
    Wired<Node> _flareAnimationDirector{this, "_flareAnimationDirector"}; // active only for rarity 4
    Setting<std::vector<std::shared_ptr<Material>>> _charaGradations{this, "_charaGradations"};
    Setting<std::vector<std::shared_ptr<Material>>> _shadowGradations{this, "_shadowGradations"};
    Wired<TextureImage[]> _charaImages{this, "_charaImages"};
    Wired<TextureImage> _gradationImage{this, "_gradationImage"};
    Wired<TextureImage> _shadowImage{this, "_shadowImage"};
    WiredList<Graphic> _coloredImages{this, "_coloredImages"};
    Wired<Label[]> _texts{this, "_texts", Optional};
    Setting<std::vector<Color>> _textColors{this, "_textColors"};
    Wired<Label[]> _logoTexts{this, "_logoTexts"};
    Setting<std::vector<Color>> _logoMaterials{this, "_logoMaterials"}; // the colours of the outlines of `_logoTexts`
    Wired<KineticTypoPlayer[]> _textAnims{this, "_textAnims"};
    Wired<KineticTypoPlayer[]> _colorChangeTexts{this, "_colorChangeTexts"};
    Wired<RarityStarIcon> _meter{this, "_meter"};
    Wired<GachaAnimationTapDetector> _tapDetector{this, "_tapDetector"};
    Wired<Node> _particle{this, "_particle"};
    Wired<Node> _silhouetteReflection{this, "_silhouetteReflection"}; // active only above rarity 2
    Wired<Node[]> _rarity4Objects{this, "_rarity4Objects"};
    // Replaces `_logoTexts` during the special rank-up of the rarest cards. To show or hide it, its parent node is
    // switched on or off.
    Wired<Graphic> _logo3d{this, "_logo3d"};
    Wired<GachaAnimationPostEffect> _postEffect{this, "_postEffect"};
    Wired<Node> _distortion{this, "_distortion"};
    bool _isAnniversaryRankUp = false;
    int _currentRarity = 0;

    Operation _playRankUpDistortion{this, "PlayRankUpDistortion", [this] { PlayRankUpDistortion(); }};
};
