#include "features/music/prepare/LiveDeckSelectPresenterBase.h"

#include "app/header/StatusHeaderModule.h"
#include "app/tutorial/TutorialManager.h"
#include "features/cards/decks/DeckCardSelectPresenter.h"
#include "features/cards/decks/DeckSelector.h"
#include "live/start/PreLiveModule.h"
#include "shared/Player.h"

REGISTER_COMPONENT(LiveDeckSelectPresenterBase, StandardSceneBase);

void LiveDeckSelectPresenterBase::InitializeDecks(std::string title, bool showEventParameterBonus,
                                                  const IParameterBonusMaster* bonusMaster)
{
    _preLiveModule->OnRecovery().Add(this, [this] { RecoverAsync().Forget(); });
    _preLiveModule->StartButton()->OnClick.Add(this, [this] { StartAsync().Forget(); });

    const std::vector<int> deckIds = Player::Data->UserDecks.Keys();
    _deckView->InitializeForLive(deckIds, showEventParameterBonus, bonusMaster);
    _saveData = LiveDeckSelectSaveData::Load();
    const int wanted = TutorialManager::IsMainTutorial() ? 1 : _saveData.DeckId;
    ShowDeck(std::ranges::count(deckIds, wanted) > 0 ? wanted : deckIds.at(0));
    _deckView->OnSelectChanged().Subscribe(this, [this, deckIds](int index) { ShowDeck(deckIds.at(index)); });
    _deckView->OnTapCardIcon().Subscribe(this, [this, title = std::move(title)](const DeckView::Tap& tap) {
        DeckCardSelectPresenter::OpenAsync(DeckId(), tap.second, title, BackgroundModule::Mode::Live).Forget();
    });
}

void LiveDeckSelectPresenterBase::ShowDeck(int deckId)
{
    _saveData.DeckId = deckId;
    _saveData.Save();
    const Shared::Objects::Deck& deck = Player::Data->UserDecks.at(deckId);
    _deckView->ShowDeck(deckId);
    _deckName->SetText(deck.Name);
    _preLiveModule->StartButton()->SetInteractable(deck.IsFilledMainCards());
}

Task<> LiveDeckSelectPresenterBase::RecoverAsync()
{
    co_await StatusHeaderModule::ShowVoltageRecoveryPopupAsync(/*showRehearsalButton*/ false, /*isMultiLiveNow*/ false);
    _preLiveModule->UpdateRecovery();
}
