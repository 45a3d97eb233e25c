#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "shared/services/EventTrump.h"

// A place for a playing card, which lies face down until it is given one and turned.
class TrumpCard : public Component {
public:
    // "A", "J", "Q", "K", or the number.
    static std::string ConvertTrumpNumberToString(int number);

    // Lays the cards out face up, and marks the place of the next one.
    static void ShowHand(const std::vector<Ref<TrumpCard>>& places,
                         const std::vector<Shared::Services::EventTrump>& hand);

    // Done when its figure is there. Without a card it keeps its look.
    Task<> SetDataAsync(std::optional<Shared::Services::EventTrump> card, bool isOpen);
    bool IsExistData() const { return _data.has_value(); }

    // Each half of the turn takes `duration`. These two do nothing without a card.
    Task<> PlayOpenAnimation(float duration, bool isInverse);
    Task<> PlayHighlightAnimationAsync();

    // Marks the place that gets the next card.
    void ShowNextFrame(bool isHidden) { _nextFrame->SetActive(!isHidden); }
    void ToggleCharacterHandFrame(bool isActive);

private:
    Wired<Node> _confirmed{this, "_confirmed"};
    Wired<Node> _unconfirmed{this, "_unconfirmed"};
    Wired<Label> _numberText{this, "_numberText"};
    Wired<Image> _suitImage{this, "_suitImage"};
    // These two by TrumpSuit.
    Setting<std::vector<Color>> _textColors{this, "_textColors"};
    Setting<std::vector<std::shared_ptr<Picture>>> _suitSprites{this, "_suitSprites"};
    Wired<TextureImage> _characterImage{this, "_characterImage"};
    Wired<ClipPlayer> _highlightAnimation{this, "_highlightAnimation"};
    Wired<Node> _nextFrame{this, "_nextFrame"};
    Wired<Graphic> _characterHandFrame{this, "_characterHandFrame"};
    std::optional<Shared::Services::EventTrump> _data;
};
