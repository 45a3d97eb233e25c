#include "features/djsimulator/DJSimulatorDeckSelectPresenter.h"

#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/BGMAttribute.h"
#include "features/cards/decks/DeckCardSelectPresenter.h"
#include "features/cards/decks/DeckSelector.h"
#include "features/djsimulator/DJSimulatorPresenter.h"
#include "features/djsimulator/DJSimulatorSaveData.h"
#include "features/djsimulator/DJSimulatorSetlistView.h"
#include "framework/scene/DebugStarterBase.h"
#include "live/start/LiveStartCutinModule.h"
#include "live/start/PreLiveModule.h"
#include "master/cards/CardMaster.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/ILiveService.h"

using namespace Shared::Services;

REGISTER_COMPONENT(DJSimulatorDeckSelectPresenter, StandardSceneBase).Mark(BGMAttribute{"bgm_0001"});

static constexpr const char* Category = "DJTIME";

void DJSimulatorDeckSelectPresenter::Initialize(const DJSimulatorSetlistMaster* setlist)
{
    _setlist = setlist;
    _titleHeaderModule->UpdateData(Category, CommonTextType::UnitConfirm);
    _freePlayHint->SetActive(!setlist);
    if (setlist)
        _setlistView->Render(setlist);

    _preLiveModule->InitializeAsDJSimulator();
    _preLiveModule->OnRecovery().Add(this, [this] { RecoverAsync().Forget(); });
    _preLiveModule->StartButton()->OnClick.Add(this, [this] { StartAsync().Forget(); });
    InitializeDecks();
}

void DJSimulatorDeckSelectPresenter::InitializeDecks()
{
    const std::vector<int> deckIds = Player::Data->UserDecks.Keys();
    _deckView->InitializeForLive(deckIds);
    _saveData = LiveDeckSelectSaveData::Load();
    ShowDeck(std::ranges::count(deckIds, _saveData.DeckId) > 0 ? _saveData.DeckId : deckIds.at(0));

    _deckView->OnSelectChanged().Subscribe(this, [this, deckIds](int index) { ShowDeck(deckIds.at(index)); });
    _deckView->OnTapCardIcon().Subscribe(this, [this](const DeckView::Tap& tap) {
        DeckCardSelectPresenter::OpenAsync(_saveData.DeckId, tap.second, Category, BackgroundModule::Mode::Live)
            .Forget();
    });
}

void DJSimulatorDeckSelectPresenter::ShowDeck(int deckId)
{
    _saveData.DeckId = deckId;
    _saveData.Save();
    const Shared::Objects::Deck& deck = Player::Data->UserDecks.at(deckId);
    _deckView->ShowDeck(deckId);
    _deckName->SetText(deck.Name);
    _preLiveModule->StartButton()->SetInteractable(deck.IsFilledMainCards());
}

Task<> DJSimulatorDeckSelectPresenter::RecoverAsync()
{
    co_await StatusHeaderModule::ShowVoltageRecoveryPopupAsync(false, false);
    _preLiveModule->UpdateRecovery();
}

namespace {

// A play that was cut off. One that the server will never take must not keep the player from starting again.
Task<> ReportLeftOverPlayAsync()
{
    DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
    if (data.PlayId <= 0 || data.PlayMusicIds().empty())
        co_return;
    const auto report =
        co_await Outcome(ApiClient::Create<ILiveService>().SaveDJSimulatorMusicAsync(data.PlayId, data.PlayMusicIds()));
    const RpcError* error = report.As<RpcError>();
    const bool isRefused = error && error->As<int>() >= std::to_underlying(ApiStatusCode::BadRequest);
    if (!isRefused)
        report.Rethrow();
    data.Reset();
}

// A link that arrives from now on waits until the play is left, or until it turns out not to begin.
Task<> StartPlayAsync(int staminaCount, int deckId, const DJSimulatorSetlistMaster* setlist, Ref<IModule> deckScreen)
{
    DeepLinkManager::SetEnabled(false);
    OnExit restore([] {
        DeepLinkManager::SetEnabled(true);
        if (const auto cutin = SceneManager::GetModule<LiveStartCutinModule>())
            SceneManager::UnloadModuleAsync(cutin).Forget();
    });

    std::vector<const CardMaster*> cards;
    for (const int id : Player::Data->UserDecks.at(deckId).MainCardIds())
        cards.push_back(CardMaster::Get(id));
    co_await LiveStartCutinModule::ShowAsync(cards, deckScreen);
    co_await ReportLeftOverPlayAsync();

    co_await Merged(
        ApiClient::Create<ILiveService>().StartDJSimulatorAsync(staminaCount, deckId, setlist ? setlist->Id : 0),
        [staminaCount](const LiveStartResponse& reply) {
            Player::UpdateVoltage(reply.Voltage);
            Player::UpdateStocks(reply.AffectedStocks);
            DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
            data.Reset();
            data.PlayId = reply.PlayIdx;
            data.IsRehearsal = staminaCount == 0;
            data.Save();
        });
    co_await SceneManager::LoadSceneAsync<DJSimulatorPresenter>(
        [setlist](Ref<DJSimulatorPresenter> screen) { return screen->InitializeAsync(setlist); });
    restore.Never();
}

} // namespace

Task<> DJSimulatorDeckSelectPresenter::StartAsync()
{
    if (!co_await _preLiveModule->ConfirmStartAsync())
        co_return;
    const int staminaCount = Player::Data->Voltage.GetCurrentValue() == 0 ? 0 : _preLiveModule->VoltageUseCount();
    co_await StartPlayAsync(staminaCount, _saveData.DeckId, _setlist, this);
}

namespace {

// scene:DJSimulatorDeckSelect[,SETLIST]
const SceneLink deckSelectLink("DJSimulatorDeckSelect", [](const LinkItems& items) {
    const DJSimulatorSetlistMaster* setlist = DJSimulatorSetlistMaster::GetOrDefault(items.Number(1).value_or(0));
    return SceneLink::With<DJSimulatorDeckSelectPresenter>([setlist](auto screen) {
        screen->Initialize(setlist);
        return Task<>();
    });
});

class DJSimulatorDeckSelectStarter : public DebugStarterBase<DJSimulatorDeckSelectPresenter> {
    Task<> InitializeAsync(Ref<DJSimulatorDeckSelectPresenter> screen) override
    {
        screen->Initialize(DJSimulatorSetlistMaster::FirstOrDefault());
        return {};
    }
};

} // namespace

REGISTER_COMPONENT(DJSimulatorDeckSelectStarter);
