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

// The pictures of the title: the lake at dusk or one of the cards, the logo, and the request to tap. Both
// AnimationSequencers have three clips: to appear, to stay, and to disappear.
class TitleView : public Component {
public:
    Task<> ShowAsync();
    // If the title is to show a card, loads its picture and fades it in. If the picture cannot be loaded, the lake
    // appears instead. Needs the connection to the servers.
    Task<> ShowCardAsync();
    // Plays an animation when the player presses the title.
    void PlayPressAnimation();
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
