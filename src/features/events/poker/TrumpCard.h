#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "shared/services/EventTrump.h"

// A place for a playing card. It shows the back of a card until its own card has been set and turned over.
class TrumpCard : public Component {
public:
    // Returns "A", "J", "Q", "K", or the number as text.
    static std::string ConvertTrumpNumberToString(int number);

    // Lays the cards out face up, and marks the place where the next card will be dealt.
    static void ShowHand(const std::vector<Ref<TrumpCard>>& places,
                         const std::vector<Shared::Services::EventTrump>& hand);

    // Sets the card, and completes when the picture of its character has been loaded. If `card` is empty, the place has
    // no card any more, but its look does not change.
    Task<> SetDataAsync(std::optional<Shared::Services::EventTrump> card, bool isOpen);
    bool IsExistData() const { return _data.has_value(); }

    // Turns the card face up, or with `isInverse` face down. Each half of the turn takes `duration` seconds. This
    // function and the next one do nothing if no card is set.
    Task<> PlayOpenAnimation(float duration, bool isInverse);
    Task<> PlayHighlightAnimationAsync();

    // Marks this as the place of the next card, or with `isHidden`, removes the mark.
    void ShowNextFrame(bool isHidden) { _nextFrame->SetActive(!isHidden); }
    void ToggleCharacterHandFrame(bool isActive);

private:
    Wired<Node> _confirmed{this, "_confirmed"};
    Wired<Node> _unconfirmed{this, "_unconfirmed"};
    Wired<Label> _numberText{this, "_numberText"};
    Wired<Image> _suitImage{this, "_suitImage"};
    // The next two settings are indexed by TrumpSuit.
    Setting<std::vector<Color>> _textColors{this, "_textColors"};
    Setting<std::vector<std::shared_ptr<Picture>>> _suitSprites{this, "_suitSprites"};
    Wired<TextureImage> _characterImage{this, "_characterImage"};
    Wired<ClipPlayer> _highlightAnimation{this, "_highlightAnimation"};
    Wired<Node> _nextFrame{this, "_nextFrame"};
    Wired<Graphic> _characterHandFrame{this, "_characterHandFrame"};
    std::optional<Shared::Services::EventTrump> _data;
};
