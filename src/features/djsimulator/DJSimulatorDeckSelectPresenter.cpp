#include "features/djsimulator/DJSimulatorDeckSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundPlayer.h"
#include "features/djsimulator/DJSimulatorPresenter.h"
#include "features/djsimulator/DJSimulatorSaveData.h"
#include "features/djsimulator/DJSimulatorSetlistView.h"
#include "framework/scene/DebugStarterBase.h"
#include "live/start/CutToLive.h"
#include "live/start/LiveStartCutinModule.h"
#include "live/start/PreLiveModule.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "shared/api/ILiveService.h"

using namespace Shared::Services;

REGISTER_COMPONENT(DJSimulatorDeckSelectPresenter, LiveDeckSelectPresenterBase);

static constexpr const char* Category = "DJTIME";

void DJSimulatorDeckSelectPresenter::Initialize(const DJSimulatorSetlistMaster* setlist)
{
    _setlist = setlist;
    _titleHeaderModule->UpdateData(Category, CommonTextType::UnitConfirm);
    _freePlayHint->SetActive(!setlist);
    if (setlist)
        _setlistView->Render(setlist);

    _preLiveModule->InitializeAsDJSimulator();
    InitializeDecks(Category);
}

namespace {

// Reports a former play that was cut off. If the server refuses the report for good, the play is forgotten, because it
// must not keep the player from starting a new one.
Task<> ReportLeftOverPlayAsync()
{
    DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
    if (data.PlayId <= 0 || data.PlayMusicIds().empty())
        co_return;
    const auto report =
        co_await Outcome(ApiClient::Create<ILiveService>().SaveDJSimulatorMusicAsync(data.PlayId, data.PlayMusicIds()));
    const RpcError* error = report.As<RpcError>();
    const bool isRefused = error && IsLasting(report);
    if (!isRefused)
        report.Rethrow();
    data.Reset();
}

Task<> OpenPlayAsync(int staminaCount, int deckId, int setlistId, Ref<IModule> deckScreen)
{
    co_await LiveStartCutinModule::ShowAsync(Player::Data->MainCardsOf(deckId), deckScreen);
    co_await ReportLeftOverPlayAsync();
    co_await Merged(ApiClient::Create<ILiveService>().StartDJSimulatorAsync(staminaCount, deckId, setlistId),
                    [staminaCount](const LiveStartResponse& reply) {
                        Player::UpdateVoltage(reply.Voltage);
                        Player::UpdateStocks(reply.AffectedStocks);
                        DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
                        data.Reset();
                        data.PlayId = reply.PlayIdx;
                        data.IsRehearsal = staminaCount == 0;
                        data.Save();
                    });
}

// Shows a cut-in, which stops the background music, and starts the play behind it. If the play does not begin, removes
// the cut-in and plays the music again.
Task<> StartPlayAsync(int staminaCount, int deckId, const DJSimulatorSetlistMaster* setlist, Ref<IModule> deckScreen)
{
    OnExit uncover([] {
        if (const auto cutin = SceneManager::GetModule<LiveStartCutinModule>())
            SceneManager::UnloadModuleAsync(cutin).Forget();
        // After some errors, the game is already loading the title screen. The music would then be heard only for a
        // moment.
        if (!SceneManager::IsLoading())
            SoundPlayer::BGM().Replay();
    });
    co_await CutToLiveAsync<DJSimulatorPresenter>(
        OpenPlayAsync(staminaCount, deckId, setlist ? setlist->Id : 0, deckScreen), setlist);
    uncover.Cancel();
}

} // namespace

Task<> DJSimulatorDeckSelectPresenter::StartAsync()
{
    if (!co_await _preLiveModule->ConfirmStartAsync())
        co_return;
    const int staminaCount = Player::Data->Voltage.GetCurrentValue() == 0 ? 0 : _preLiveModule->VoltageUseCount();
    co_await UnlessRefused(StartPlayAsync(staminaCount, DeckId(), _setlist, this));
}

namespace {

// The link scene:DJSimulatorDeckSelect[,SETLIST] opens this screen. SETLIST is the id of a set list. If the id is
// missing, or the set list is not available now, the player picks the songs.
const SceneLink deckSelectLink("DJSimulatorDeckSelect", [](const LinkItems& items) {
    const DJSimulatorSetlistMaster* setlist = DJSimulatorSetlistMaster::GetOrDefault(items.Number(1).value_or(0));
    if (setlist && !setlist->IsValidTerm())
        setlist = nullptr;
    return SceneLink::With<DJSimulatorDeckSelectPresenter>([setlist](auto screen) {
        screen->Initialize(setlist);
        return Task<>();
    });
});

class DJSimulatorDeckSelectDebugStarter : public DebugStarterBase<DJSimulatorDeckSelectPresenter> {
    Task<> InitializeAsync(Ref<DJSimulatorDeckSelectPresenter> screen) override
    {
        screen->Initialize(DJSimulatorSetlistMaster::FirstOrDefault());
        return {};
    }
};

} // namespace

REGISTER_COMPONENT(DJSimulatorDeckSelectDebugStarter);
