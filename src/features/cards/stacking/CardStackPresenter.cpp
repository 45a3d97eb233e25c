#include "features/cards/stacking/CardStackPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "assets/sound/SoundPlayer.h"
#include "features/cards/SingleCardDebugStarterBase.h"
#include "features/cards/stacking/CardStackTrack.h"
#include "features/cards/stacking/CardStackView.h"
#include "features/cards/training/CardTraining.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "net/ApiClient.h"
#include "shared/api/ICardService.h"
#include "ui/items/RequiredStockList.h"

using Shared::Objects::Card;

class CardStackDebugStarter : public SingleCardDebugStarterBase<CardStackPresenter> {
    bool IsValid(const Card& card) const override { return card.CanStack(); }
};

REGISTER_COMPONENT(CardStackPresenter, StandardSceneBase);
REGISTER_COMPONENT(CardStackDebugStarter);

Task<> CardStackPresenter::InitializeAsync(std::shared_ptr<Card> card)
{
    _card = std::move(card);
    _titleHeaderModule->UpdateData(CommonTextType::Unit, CommonTextType::CardStack);
    RenderStep();
    OnPress(this, _executeButton, [this] { return StackAsync(); });
    _illustration = LoadIllustrationAsync();
    // If the small figure cannot be loaded, the screen opens without it.
    co_await Outcome(_track->ShowAsync(*_card));
}

// Loads the illustration for the animation that follows the stacking. If that fails, the animation plays without it.
Task<> CardStackPresenter::LoadIllustrationAsync()
{
    if (const auto texture = co_await Outcome(_card->LoadCardImageAsync()))
        for (const Ref<TextureImage>& image : _cardImages)
            image->SetTexture(*texture);
}

void CardStackPresenter::RenderStep()
{
    _view->Render(_card);

    // The player pays with a spare copy or, without one, with the common item. The icon for the other way to pay is
    // darkened.
    const StockMaster* common = _card->Master()->GetCommonCardStackStock();
    _requiredStockList->Clear();
    _requiredStockList->Add(_card->Id, 1, RewardCategory::DuplicateCard)
        ->ToggleCover(common && !_card->HasDuplicateCard());
    if (common)
        _requiredStockList->Add(common->Id, common->ConsumeAmount)->ToggleCover(_card->HasDuplicateCard());

    bool canPay = _card->CanStack();
    for (const CardStackItemMaster* row : _card->Master()->GetStackItemMasters(_card->StackCount + 1))
        canPay &= _requiredStockList->Add(row->StockPrimaryKey, row->Amount)->IsEnough();
    _executeButton->SetInteractable(canPay);
}

Task<> CardStackPresenter::StackAsync()
{
    // The common item may have expired while this screen was open.
    if (!_card->CanStack())
        co_return RenderStep();
    const std::string name = GetText(CommonTextType::CardStack);
    OrderedMap<int, int> usedStocks;
    std::string warning;
    if (!_card->HasDuplicateCard()) {
        const StockMaster* common = _card->Master()->GetCommonCardStackStock();
        usedStocks[common->Id] = common->ConsumeAmount;
        warning = Format(CommonTextType::CardStackCommonStockConfirm, common->Name);
    }
    if (!co_await CardTraining::ConfirmAsync(name, warning))
        co_return;

    const int prevCharacterRank = Player::GetCharacterRank(_card->Master()->CharacterPrimaryKey);
    const auto service = ApiClient::Create<Shared::Services::ICardService>();
    const auto takeStacks = [](Card& card, const Card& stacked) { card.StackCount = stacked.StackCount; };
    if (!co_await CardTraining::ApplyAsync(_card, service.StackAsync(_card->Id, usedStocks), takeStacks))
        co_return;
    co_await AnimateAsync();
    RenderStep();
    co_await CardTraining::ShowRankRewardsAsync(*_card, prevCharacterRank);

    if (_card->StackCount >= _card->Master()->MaxStackCount()) {
        co_await Popup().ShowOkPopupAsync(Format(CommonTextType::MaxUpgraded, name), CommonTextType::Close);
        BackButtonModule::CheckAndBack();
    }
}

Task<> CardStackPresenter::AnimateAsync()
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await _illustration;
    _cardColorImage->SetColor(ParseColor(_card->Master()->Character()->ColorCode).value_or(Color::White));

    SoundPlayer::SE().Play(OutgameSE::ExtraTraining);
    co_await _animation->PlayToEnd();
    _animation->SetActive(false);
    co_await _track->JumpToAsync(_card->StackCount);
}
