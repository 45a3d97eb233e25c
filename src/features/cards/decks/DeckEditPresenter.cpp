#include "features/cards/decks/DeckEditPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "features/cards/decks/DeckCardSelectPresenter.h"
#include "features/cards/decks/DeckHelper.h"
#include "features/cards/decks/DeckPowerView.h"
#include "features/cards/decks/DeckRecommendPopup.h"
#include "features/cards/decks/DeckSelector.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/live/MultiRoomMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"
#include "ui/cards/CardIcon.h"
#include "ui/input/InputField.h"
#include "ui/scrolling/Swapper.h"

using Shared::Objects::Deck;

class DeckEditDebugStarter : public DebugStarterBase<DeckEditPresenter> {
    Task<> AwakeAsync() override
    {
        _context = std::make_shared<DeckEditPresenter::Context>();
        return {};
    }

    Task<> InitializeAsync(Ref<DeckEditPresenter> screen) override { return screen->InitializeAsync(_context); }

    std::shared_ptr<DeckEditPresenter::Context> _context;
};

REGISTER_COMPONENT(DeckEditPresenter, StandardSceneBase);
REGISTER_COMPONENT(DeckEditDebugStarter);

namespace {

auto OnMainDeck()
{
    return [context = std::make_shared<DeckEditPresenter::Context>()](Ref<DeckEditPresenter> screen) {
        return screen->InitializeAsync(context);
    };
}

// Returns the marks for the power gauge. Each mark is the deck power that an ordinary multiplayer room requires.
DeckPowerGauge::Marks RoomMarks(float gaugeMaximum)
{
    DeckPowerGauge::Marks marks;
    for (const MultiRoomMaster* room : MultiRoomMaster::GetNormalRoomList())
        if (room->Type == LiveType::Single && !room->ForceAssistOff && gaugeMaximum > 0)
            marks.emplace_back(static_cast<float>(room->MinimumDeckPower) / gaugeMaximum, room->Name);
    return marks;
}

Task<> MakeMainDeckAsync(int deckId)
{
    co_await ApiClient::Create<Shared::Services::ICardService>().SetMainDeckIdAsync(deckId);
    Player::Data->MainDeckId = deckId;
}

const SceneLink deckEditLink("DeckEdit",
                             [](const LinkItems&) { return SceneLink::With<DeckEditPresenter>(OnMainDeck()); });

} // namespace

DeckEditPresenter::Context::Context() : CurrentDeckId(Player::Data->MainDeckId) {}

const Deck& DeckEditPresenter::Context::CurrentDeck() const
{
    return Player::Data->UserDecks.at(CurrentDeckId);
}

void DeckEditPresenter::Load()
{
    SceneManager::LoadSceneAsync<DeckEditPresenter>(OnMainDeck()).Forget();
}

Task<> DeckEditPresenter::InitializeAsync(std::shared_ptr<Context> context)
{
    _context = std::move(context);
    _titleHeaderModule->UpdateData(CommonTextType::Unit, CommonTextType::UnitEdit);

    _swapper->Initialize();
    Watch(this, [this] { return _swapper->IsActive(); }).Subscribe(this, [this] {
        _deckSelector->View()->PowerView()->HideDetailWindow();
    });
    InitializeSelector();

    OnPress(this, _recommendButton, [this] { return RecommendAsync(); });
    OnPress(this, _resetButton, [this] { return ResetAsync(); });
    OnPress(this, _setMainButton, [this] { return SetMainAsync(); });
    return {};
}

void DeckEditPresenter::InitializeSelector()
{
    const auto gaugeMaximum = static_cast<float>(MultiRoomMaster::GetDeckEditGaugeMaxValue());
    const std::vector<int> deckIds = Player::Data->UserDecks.Keys();
    _deckSelector->Initialize(gaugeMaximum, RoomMarks(gaugeMaximum), deckIds, true, nullptr);
    ShowCurrentDeck();

    _deckSelector->OnSelectChanged().Subscribe(this, [this, deckIds](int index) {
        _context->CurrentDeckId = deckIds.at(index);
        ShowCurrentDeck();
    });
    _deckSelector->OnTapCardIcon().Subscribe(
        this, [this](const DeckView::Tap& tap) { TapSlotAsync(tap.first, tap.second).Forget(); });
}

void DeckEditPresenter::ShowCurrentDeck()
{
    const Deck& deck = _context->CurrentDeck();
    const bool isMain = _context->CurrentDeckId == Player::Data->MainDeckId;
    _nameInput->Edit([id = deck.DeckId] { return Player::Data->UserDecks.at(id).Name; },
                     [id = deck.DeckId](std::string name) {
                         return DeckHelper::SaveAsync(id, [name](Deck& deck) { deck.Name = name; });
                     });
    _deckSelector->ShowDeck(_context->CurrentDeckId);
    _resetButton->SetInteractable(!isMain && std::ranges::any_of(deck.CardIds, [](int id) { return id > 0; }));
    _setMainButton->SetInteractable(!isMain && deck.IsFilledMainCards());
}

Task<> DeckEditPresenter::SaveAsync(std::function<void(Deck&)> converter)
{
    co_await DeckHelper::SaveAsync(_context->CurrentDeckId, std::move(converter));
    ShowCurrentDeck();
}

Task<> DeckEditPresenter::TapSlotAsync(Ref<CardIcon> icon, int slot)
{
    if (_swapper->IsActive()) {
        return _swapper->SelectSwapTargetAsync(slot, icon->GetRect(), [this](int first, int second) {
            return SaveAsync([first, second](Deck& deck) {
                deck.CardIds = deck.GetExpandedCardIds(Player::GetMaxDeckCardNum());
                std::swap(deck.CardIds.at(first), deck.CardIds.at(second));
            });
        });
    }
    return DeckCardSelectPresenter::OpenAsync(_context->CurrentDeckId, slot, GetText(CommonTextType::Unit),
                                              BackgroundMode());
}

Task<> DeckEditPresenter::RecommendAsync()
{
    const auto cardIds = co_await OpenPopupAsync<DeckRecommendPopup>(EventSpecificBonusMaster::GetCurrentBonusMaster());
    if (cardIds)
        co_await SaveAsync([cardIds](Deck& deck) { deck.CardIds = *cardIds; });
}

Task<> DeckEditPresenter::ResetAsync()
{
    if (co_await ConfirmLossAsync("確認", CommonTextType::ResetConfirm))
        co_await SaveAsync([](Deck& deck) { deck.CardIds.clear(); });
}

Task<> DeckEditPresenter::SetMainAsync()
{
    co_await MakeMainDeckAsync(_context->CurrentDeckId);
    _deckSelector->UpdateCells();
    ShowCurrentDeck();
}
