#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/gacha/draw/newmember/NewMemberAnimationModel.h"
#include "features/gacha/draw/reveal/GachaVoice.h"

class GachaAnimationNameView;

// Announces one card: first the character's face with the card's message, then the whole illustration.
class NewMemberCardPerformance : public Component {
public:
    Task<> SetDataAsync(std::shared_ptr<NewMemberAnimationModel> model);
    // If the token is cancelled, the animation ends early, without an error.
    Task<> PlayFaceAnimationAsync(CancelToken token);
    Task<> PlayCardAnimationAsync(CancelToken token);

private:
    void ShowUnit();
    void ShowCard();
    Task<> SpeakAsync(CancelToken token);

    Wired<ClipPlayer> _animationFace{this, "_animationFace"};
    Wired<ClipPlayer> _animationCard{this, "_animationCard"};
    Wired<Image> _background{this, "_background"};
    Wired<Image[]> _logos{this, "_logos"};
    WiredList<Graphic> _lights{this, "_lights"};
    Wired<TextureImage> _face{this, "_face"};
    Wired<TextureImage> _card{this, "_card"};
    Wired<Label> _message{this, "_message"};
    // The next two settings are indexed by the band's ImageIndex().
    Setting<std::vector<std::shared_ptr<Picture>>> _unitBackgroundSprites{this, "_unitBackgroundSprites"};
    Setting<std::vector<std::shared_ptr<Picture>>> _unitLogoSprites{this, "_unitLogoSprites"};
    Wired<GachaAnimationNameView> _nameView{this, "_nameView"};
    std::shared_ptr<PremiumCardInstance> _premiumCard;
    std::shared_ptr<NewMemberAnimationModel> _model;
    GachaVoice _voice;
};
