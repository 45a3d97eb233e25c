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

// The shells that a card brings which the player has already.
class GachaResultSoundShellIcon : public Component {
public:
    Task<> PrepareAsync(const Shared::Objects::Card& card);

private:
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Label> _numText{this, "_numText"};
};

// A drawn card, and what it became if it was no new one. It starts at no size.
class GachaResultIcon : public Component {
public:
    using GachaCardStatus = Shared::Services::GachaCardStatus;

    // `canHold`: a long press on a new card opens its detail.
    Task<> PrepareAsync(std::shared_ptr<Shared::Objects::Card> card, CardIcon::Settings settings,
                        GachaCardStatus cardStatus, bool canHold);

    GachaCardStatus CardStatus() const { return _cardStatus; }

    void PlayShowAnimation();
    // Turns the card over to what it became.
    void PlayStockChangeAnimation();
    // From then on both are shown in turn.
    void PlayCrossFadeLoopAnimation();
    // As it is after all of these.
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
    Wired<ClipPlayer[]> _rarityAnimations{this, "_rarityAnimations", Optional}; // by rarity id
    // To the shells alone, and to a copy or an item with them.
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
