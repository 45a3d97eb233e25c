#include "features/cards/decks/SlotCardSelectSceneBase.h"

#include "assets/sound/SoundExtensions.h"
#include "features/cards/list/CardListView.h"
#include "framework/ui/OnPress.h"
#include "ui/cards/CardIconAndParametersView.h"

REGISTER_COMPONENT(SlotCardSelectSceneBase, StandardSceneBase);

Task<> SlotCardSelectSceneBase::OfferAsync(CardPointer present, std::vector<CardPointer> cards,
                                           std::shared_ptr<CardListContext> context,
                                           std::function<Task<>(CardPointer)> decide)
{
    // The player may have put the selected card into another slot since this screen was last open. The card can then no
    // longer be chosen, so it is deselected.
    if (context->SelectingCard && !context->IsSelectable(*context->SelectingCard))
        context->SelectingCard = nullptr;
    _afterCard = context->SelectingCard;
    _afterCardView->SetDataAsync(_afterCard, present).Forget();
    _listView->Initialize(std::move(cards), context, context->EventSpecificBonusMaster);
    SoundExtensions::AddSE(_listView->OnSelected()).Subscribe(this, [this, context, present](const auto& card) {
        context->SelectingCard = _afterCard = card;
        _listView->UpdateViews();
        _afterCardView->SetDataAsync(card, present).Forget();
    });
    OnPress(this, _decideButton, [this, decide] { return decide(_afterCard); });
    return _beforeCardView->SetDataAsync(present);
}
