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

// The pictures of the title: the logo, the request to tap, and in the background a lake at dusk or a card.
class TitleView : public Component {
public:
    Task<> ShowAsync();
    // If ShowAsync() has chosen a card for the background, loads the card's picture and fades it in. If the picture
    // cannot be loaded, shows the lake instead. Needs the connection to the servers.
    Task<> ShowCardAsync();
    void PlayPressAnimation();
    Task<> HideAsync();

private:
    void DecideCard();
    Task<> ShowLakeAsync();
    Task<std::shared_ptr<Texture>> LoadCardAsync();
    Task<> FadeCardAsync(float from, float to);

    Wired<ClipPlayer[]> _lightAnimations{this, "_lightAnimations"};
    // Both AnimationSequencers have three clips: for appearing, for staying, and for disappearing.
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
