#include "features/characters/clothes/ClothSelectView.h"

#include "framework/extensions/AnimationExtensions.h"
#include "framework/input/InputBlockController.h"
#include "master/cards/CardMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/objects/Card.h"
#include "ui/animation/AnimationExtensions.h"
#include "ui/effects/TextureExtensions.h"

using Shared::Objects::Card;

REGISTER_COMPONENT(CharacterClothSelectListManager);
REGISTER_COMPONENT(ClothSelectView);

void ClothSelectView::Show(const Wardrobe& wardrobe)
{
    const int current = wardrobe.TriedClothId();
    _clothName->SetText(current == 0 ? GetText(CommonTextType::CardDefaultCloth) : CardMaster::Get(current)->CardName);
    _clothConfirmButton->SetInteractable(wardrobe.CanConfirm());
    _hideUIButton->SetInteractable(wardrobe.IsCurrentOwned());
    _hideUIButtonLockIcon->SetActive(!wardrobe.IsCurrentOwned());
    _defaultClothButtonWearing->SetActive(wardrobe.WornClothId() == 0);
    _defaultClothButtonTryOnCloth->SetActive(current == 0 && wardrobe.WornClothId() != 0);

    const auto card = Card::CreatePerfectCard(wardrobe.ShownClothId(), CardIllustType::MaxLimitBreak);
    ShowTexture(card->LoadSDImageAsync(Card::SDPose::Good, false), _currentSDCharacter);
}

void ClothSelectView::ShowEntries(std::vector<CharacterClothSelectData> entries)
{
    _listManager->SetList(std::move(entries), _listManager->GetContentPosition());
}

Task<> ClothSelectView::ChangeBehindCurtainAsync(std::function<Task<>()> change)
{
    const auto block = InputBlockController::BlockWithUsing();
    const OnExit remove([this] { _curtainCanvasObject->SetActive(false); });
    _curtainCanvasObject->SetActive(true);
    co_await PlayCurtainAnimationAsync(false);
    const auto outcome = co_await Outcome(change());
    co_await PlayCurtainAnimationAsync(true);
    outcome.Rethrow();
}

Task<> ClothSelectView::PlayCurtainAnimationAsync(bool isOpen)
{
    AnimationExtensions::SetClipIndex(_curtainBalanceAnimation, isOpen ? 1 : 0);
    return Orvel::Extensions::AnimationExtensions::PlayAndWaitFinishedAsync(_curtainBalanceAnimation);
}
