#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "engine/text/Label.h"
#include "shared/services/GachaRecords.h"
#include "ui/cards/CardIcon.h"

class HoldButton;
class StockIcon;

// The shells that the player gets for a duplicate.
class GachaResultSoundShellIcon : public Component {
public:
    Task<> PrepareAsync(const Shared::Objects::Card& card);

private:
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Label> _numText{this, "_numText"};
};

// A drawn card. For a duplicate, it also shows what the player got instead. At first the icon is invisible, with a
// scale of 0. PlayShowAnimation() or RenderImmediately() makes it visible.
class GachaResultIcon : public Component {
public:
    using GachaCardStatus = Shared::Services::GachaCardStatus;

    // With `canHold`, a long press on the card opens its details, if the player did not own the card before.
    Task<> PrepareAsync(std::shared_ptr<Shared::Objects::Card> card, CardIcon::Settings settings,
                        GachaCardStatus cardStatus, bool canHold);

    GachaCardStatus CardStatus() const { return _cardStatus; }

    void PlayShowAnimation();
    // Turns a duplicate over, to show what the player got instead.
    void PlayStockChangeAnimation();
    // Begins to fade back and forth between the duplicate and what the player got instead.
    void PlayCrossFadeLoopAnimation();
    // Shows the icon at once as it looks at the end of the animations.
    void RenderImmediately();

protected:
    void OnInactive() override;

private:
    bool IsNew() const { return _cardStatus == GachaCardStatus::NewCard; }
    void Reset();
    void ShowWhatItBecame(const Shared::Objects::Card& card, std::vector<Task<>>& pictures);
    void ShowRarityEffect();
    Task<> ShowNewIconAsync();
    Ref<CanvasGroup> OtherLayer() const;

    Wired<CardIcon> _cardIcon{this, "_cardIcon"};
    Wired<HoldButton> _overrideHoldButton{this, "_overrideHoldButton"};
    Wired<GachaResultSoundShellIcon[]> _soundShellIcons{this, "_soundShellIcons"};
    Wired<StockIcon> _stockIcon{this, "_stockIcon"};
    Wired<ClipPlayer[]> _rarityAnimations{this, "_rarityAnimations", Optional}; // indexed by rarity
    // If the drawn card is a duplicate, turns its icon over to show what the player got instead. The first clip is for
    // shells only, the second for shells and a spare copy or common item.
    Wired<ClipPlayer> _stockSwitchAnimation{this, "_stockSwitchAnimation"};
    Wired<Node> _shine{this, "_shine"};
    Wired<ClipPlayer> _newIconAnimation{this, "_newIconAnimation"};
    Wired<CanvasGroup> _cardIconCanvas{this, "_cardIconCanvas"};
    Wired<CanvasGroup> _soundShellIconCanvas{this, "_soundShellIconCanvas"};
    Wired<CanvasGroup> _multiStockCanvas{this, "_multiStockCanvas"};

    GachaCardStatus _cardStatus{};
    Subscription _holding;
    std::vector<Tween> _crossFade;
};
