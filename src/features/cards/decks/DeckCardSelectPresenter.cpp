#include "features/cards/decks/DeckCardSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "core/Numbers.h"
#include "features/cards/OwnedCards.h"
#include "features/cards/decks/DeckHelper.h"
#include "features/cards/list/CardListContext.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "master/cards/CardMaster.h"
#include "shared/Player.h"

using namespace Shared::Objects;

class DeckCardSelectDebugStarter : public DebugStarterBase<DeckCardSelectPresenter> {
    Task<> InitializeAsync(Ref<DeckCardSelectPresenter> screen) override
    {
        return screen->InitializeAsync(Player::Data->MainDeckId, 0, GetText(CommonTextType::Unit),
                                       BackgroundModule::Mode::Basic, std::make_shared<CardListContext>());
    }
};

REGISTER_COMPONENT(DeckCardSelectPresenter, SlotCardSelectSceneBase);
REGISTER_COMPONENT(DeckCardSelectDebugStarter);

namespace {

std::set<int> CharactersBeside(const Deck& deck, int slot)
{
    std::set<int> characters;
    for (int other = 0; other < std::ssize(deck.CardIds); ++other)
        if (const auto card = Player::FindCard(deck.CardIds[other]); card && other != slot)
            characters.insert(card->Master()->CharacterPrimaryKey);
    return characters;
}

} // namespace

Task<> DeckCardSelectPresenter::OpenAsync(int deckId, int index, std::string title, BackgroundModule::Mode mode)
{
    return SceneManager::LoadSceneAsync<DeckCardSelectPresenter>(
        [=, context = std::make_shared<CardListContext>()](Ref<DeckCardSelectPresenter> screen) {
            return screen->InitializeAsync(deckId, index, title, mode, context);
        });
}

Task<> DeckCardSelectPresenter::InitializeAsync(int deckId, int index, std::string title, BackgroundModule::Mode mode,
                                                std::shared_ptr<CardListContext> context)
{
    _backgroundMode = mode;
    _titleHeaderModule->UpdateData(title, CommonTextType::MemberChangeSelect);

    const Deck& deck = Player::Data->UserDecks.at(deckId);
    context->IsSelectable = [taken = CharactersBeside(deck, index)](const Card& card) {
        return !taken.contains(card.Master()->CharacterPrimaryKey);
    };
    const bool isMainCard = index < Deck::MainCardInDeckCount;
    // The hint says that confirming without a card empties the slot. It is hidden for the slots of the main deck's main
    // members, because these slots cannot be emptied.
    _emptyingHint->SetActive(!isMainCard || deckId != Player::Data->MainDeckId);
    // Only main members get an event bonus. For the slot of a support member, the list of cards does not show it.
    if (isMainCard)
        context->EventSpecificBonusMaster = EventSpecificBonusMaster::GetCurrentBonusMaster();
    return OfferAsync(Player::FindCard(At(deck.CardIds, index)), OwnedCards(), context,
                      [this, deckId, index](CardPointer card) { return DecideAsync(deckId, index, card); });
}

Task<> DeckCardSelectPresenter::DecideAsync(int deckId, int index, CardPointer card)
{
    co_await DeckHelper::SaveAsync(deckId, [index, card](Deck& deck) {
        if (card && index >= std::ssize(deck.CardIds))
            deck.CardIds.resize(index + 1);
        if (index < std::ssize(deck.CardIds))
            deck.CardIds[index] = card ? card->Id : 0;
    });
    co_await SceneManager::BackAsync();
}
