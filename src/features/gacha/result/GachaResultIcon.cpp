#include "features/gacha/result/GachaResultIcon.h"

#include "app/tutorial/TutorialManager.h"
#include "assets/sound/SoundExtensions.h"
#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"
#include "framework/extensions/AnimationExtensions.h"
#include "master/cards/CardMaster.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "ui/buttons/HoldButton.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/ComponentExtensions.h"
#include "ui/items/ItemDetails.h"
#include "ui/items/StockIcon.h"

namespace AnimationExtensions = Orvel::Extensions::AnimationExtensions;
using Shared::Objects::Card;

REGISTER_COMPONENT(GachaResultSoundShellIcon);
REGISTER_COMPONENT(GachaResultIcon);

Task<> GachaResultSoundShellIcon::PrepareAsync(const Card& card)
{
    _numText->SetText(fmt::format("×{}", card.Master()->Rarity()->SealAmount));
    SetActive(true);
    return TextureExtensions::BindAsync(StockMaster::Get(StockMaster::SoundShellId)->GetTextureAsync(), _icon);
}

Task<> GachaResultIcon::PrepareAsync(std::shared_ptr<Card> card, CardIcon::Settings settings,
                                     GachaCardStatus cardStatus, bool canHold)
{
    _cardStatus = cardStatus;
    Reset();
    std::vector<Task<>> pictures{_cardIcon->SetDataAsync(card, settings)};
    canHold = canHold && IsNew() && card->IsKnown() && !TutorialManager::IsMainTutorial();
    _overrideHoldButton->SetInteractable(canHold);
    if (!IsNew())
        ShowWhatItBecame(*card, pictures);
    else if (canHold)
        _holding = SoundExtensions::AddSE(_overrideHoldButton->OnHold()).Subscribe(this, [id = card->Id] {
            const auto owned = Player::FindCard(id);
            const auto shown = owned ? owned : Card::CreatePerfectCard(id, CardIllustType::MaxLimitBreak);
            ItemDetails::ShowCardAsync(shown).Forget();
        });
    for (const Task<>& picture : pictures)
        co_await Outcome(picture);
}

void GachaResultIcon::ShowWhatItBecame(const Card& card, std::vector<Task<>>& pictures)
{
    // If the card is missing from this client's tables, it is unknown what the player got for it.
    const bool isKnown = card.IsKnown();
    const StockMaster* common = isKnown ? card.Master()->GetCommonCardStackStock() : nullptr;
    // The common item that the player got may have expired since the draw. Then only the shells are shown.
    if (_cardStatus == GachaCardStatus::RoyalStock && !common)
        _cardStatus = GachaCardStatus::DuplicateNone;
    const bool hasItem = isKnown && _cardStatus != GachaCardStatus::DuplicateNone;
    ComponentExtensions::SetActiveFromParent(_stockIcon, hasItem);
    if (hasItem) {
        const bool isCopy = _cardStatus == GachaCardStatus::AddDuplicate;
        const auto category = isCopy ? RewardCategory::DuplicateCard : RewardCategory::Stock;
        pictures.push_back(_stockIcon->SetIconAsync(isCopy ? card.Id : common->Id, false, category));
        _stockIcon->SetNumText(1);
    }
    for (const auto& icon : _soundShellIcons) {
        if (isKnown)
            pictures.push_back(icon->PrepareAsync(card));
        else
            icon->SetActive(false);
    }
}

void GachaResultIcon::Reset()
{
    _holding.End();
    for (const Tween& fade : std::exchange(_crossFade, {}))
        fade.Stop();
    _cardIconCanvas->SetAlpha(1);
    _soundShellIconCanvas->SetAlpha(0);
    _multiStockCanvas->SetAlpha(0);
    _shine->SetActive(false);
    _newIconAnimation->SetActive(false);
    for (const auto& effect : _rarityAnimations) {
        if (effect)
            effect->SetActive(false);
    }
    GetRect()->SetScale(0);
}

void GachaResultIcon::PlayShowAnimation()
{
    Animate(this, Animated::Scale(this), 1, 0.3f, {.ease = Ease::OutBack});
    if (!IsNew())
        return;
    ShowRarityEffect();
    ShowNewIconAsync().Forget();
}

Task<> GachaResultIcon::ShowNewIconAsync()
{
    co_await Delay(0.5f);
    _newIconAnimation->SetActive(true);
    _newIconAnimation->Play();
}

void GachaResultIcon::ShowRarityEffect()
{
    if (!_cardIcon->Card()) // the card is missing from this client's tables
        return;
    const int rarityId = _cardIcon->Card()->Master()->RarityPrimaryKey;
    if (rarityId >= 0 && rarityId < std::ssize(_rarityAnimations) && _rarityAnimations[rarityId])
        _rarityAnimations[rarityId]->PlayToEnd().Forget();
    _shine->SetActive(rarityId > 3);
}

void GachaResultIcon::PlayStockChangeAnimation()
{
    const std::span<ClipState> states = _stockSwitchAnimation->States();
    _stockSwitchAnimation->Play(states[_cardStatus == GachaCardStatus::DuplicateNone ? 0 : 1].Name());
}

Ref<CanvasGroup> GachaResultIcon::OtherLayer() const
{
    return _cardStatus == GachaCardStatus::DuplicateNone ? _soundShellIconCanvas : _multiStockCanvas;
}

void GachaResultIcon::PlayCrossFadeLoopAnimation()
{
    if (!_crossFade.empty())
        return;
    for (const Ref<CanvasGroup>& layer : {Ref<CanvasGroup>(_cardIconCanvas), OtherLayer()}) {
        _crossFade.push_back(Animate(this, Animated::Alpha(layer), 1 - layer->Alpha(), 2,
                                     {.ease = Ease::InOutExpo, .loops = TweenOptions::Endless, .swing = true}));
    }
}

void GachaResultIcon::RenderImmediately()
{
    if (IsNew()) {
        _newIconAnimation->SetActive(true);
        _newIconAnimation->Play();
        AnimationExtensions::Skip(_newIconAnimation);
        ShowRarityEffect();
    } else {
        PlayCrossFadeLoopAnimation();
    }
    GetRect()->SetScale(1);
}

// If the player leaves the page while a duplicate is turning over, the duplicate is fully turned over when the page
// comes back.
void GachaResultIcon::OnInactive()
{
    if (!_stockSwitchAnimation->IsPlaying())
        return;
    _cardIconCanvas->SetAlpha(0);
    OtherLayer()->SetAlpha(1);
}
