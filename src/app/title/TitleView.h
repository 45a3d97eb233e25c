#pragma once

#include "engine/scene/Component.h"
#include "features/cards/illust/PremiumCardManager.h"

namespace Engine {
class ClipPlayer;
class TextureImage;
} // namespace Engine

namespace Shared::Objects {
struct Card;
}

class AnimationSequencer;

// The title's art: the lake at dusk or one of the cards, the logo, and the invitation to tap.
// Both sequencers have three clips: to appear, to rest, to hide.
class TitleView : public Component {
public:
    Task<> ShowAsync();
    // Brings in the card, if one was drawn, or the lake when it cannot be had. Needs the connection to the servers.
    Task<> ShowCardAsync();
    // Answers the press on the title.
    void Knock();
    Task<> HideAsync();

private:
    void DecideCard();
    Task<> ShowLakeAsync();
    Task<std::shared_ptr<Texture>> LoadCardAsync();
    Task<> FadeCardAsync(float from, float to);

    Wired<ClipPlayer[]> _lightAnimations{this, "_lightAnimations"};
    Wired<AnimationSequencer> _defaultAnimation{this, "_defaultAnimation"};
    Wired<AnimationSequencer> _startAnimation{this, "_startAnimation"};
    Wired<ClipPlayer> _knockAnimation{this, "_knockAnimation"};
    Wired<TextureImage> _cardImage{this, "_cardImage"};
    Wired<Node> _cardLogo{this, "_cardLogo"};
    Wired<Node> _cardLogoContainer{this, "_cardLogoContainer"};
    std::shared_ptr<Shared::Objects::Card> _card;
    CardIllustSource _illustration;
    bool _isHiding = false;
};
