#include "features/events/raid/RaidBossSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "features/cards/decks/DeckPowerView.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/events/common/EventStarter.h"
#include "features/events/raid/RaidBossSelectListView.h"
#include "features/events/raid/RaidBossSelectSaveData.h"
#include "features/multi/rooms/CreatePrivateRoomPopup.h"
#include "features/multi/rooms/JoinPrivateRoomPopup.h"
#include "features/multi/rooms/MultiRoomSelectHelper.h"
#include "features/music/prepare/LiveDeckSelectSaveData.h"
#include "features/music/prepare/SingleMusicSelectPresenter.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IEventRaidService.h"

using namespace Shared::Services;
using Shared::Objects::Deck;

REGISTER_COMPONENT(RaidBossSelectPresenter, EventSceneBase);

void RaidBossSelectPresenter::Load(const EventMaster* master, bool isMulti)
{
    SceneManager::LoadSceneAsync<RaidBossSelectPresenter>([master, isMulti](Ref<RaidBossSelectPresenter> screen) {
        return screen->InitializeAsync(master, isMulti);
    }).Forget();
}

Task<> RaidBossSelectPresenter::InitializeAsync(const EventMaster* master, bool isMulti)
{
    _master = master;
    _isMulti = isMulti;
    _titleHeaderModule->UpdateData(CommonTextType::Event, isMulti ? CommonTextType::MultiInvestigationLive
                                                                  : CommonTextType::SoloInvestigationLive);
    RaidActiveBossesResponse active =
        co_await OrLeaveEventAsync(ApiClient::Create<IEventRaidService>().GetActiveBossesAsync(master->Id), master);
    _totalDefeatCount->SetNumber(active.TotalDefeatCount);
    std::erase_if(active.Bosses,
                  [](const RaidBossInfo& boss) { return !boss.Master() || !boss.Master()->IsValidTerm(); });

    _raidBossSelectListView->Initialize({.IsMulti = isMulti, .IsBossSelect = true});
    _raidBossSelectListView->SetList(active.Bosses);
    _noBoss->SetActive(active.Bosses.empty());
    ConnectButtons();
    // The player may have come back from a room, which has switched deep links off.
    DeepLinkManager::SetEnabled(true);
    if (active.Bosses.empty())
        co_return ShowDeckPower(nullptr);

    const auto last = std::ranges::find(active.Bosses, RaidBossSelectSaveData::Load().SelectRoomId,
                                        [](const RaidBossInfo& boss) { return boss.Master()->RoomId; });
    Select(last == active.Bosses.end() ? active.Bosses.front() : *last);
    SoundExtensions::AddSE(_raidBossSelectListView->OnSelected()).Subscribe(this, [this](const RaidBossInfo& boss) {
        Select(boss);
        RaidBossSelectSaveData choice;
        choice.SelectRoomId = boss.Master()->RoomId;
        choice.Save();
    });
}

// Shows the power of the deck that will be used in the next live. In a room, this is the main deck. Alone, it is the
// deck that the player last selected for a live.
void RaidBossSelectPresenter::ShowDeckPower(const RaidBossMaster* boss)
{
    const Deck* last = _isMulti ? nullptr : Player::Data->UserDecks.Find(LiveDeckSelectSaveData::Load().DeckId);
    const Deck& deck = last ? *last : Player::Data->MainDeck();
    _deckPowerView->SetData(deck.GetParameterDetail(*Player::Data, _master, boss), false);
    _deckPowerBossBonus->SetActive(boss && boss->CharacterMatchParameterBonus()->Value > 0);
}

void RaidBossSelectPresenter::Select(const RaidBossInfo& boss)
{
    _currentBossInfo = boss;
    _raidBossSelectListView->Select(boss);
    ShowDeckPower(boss.Master());
}

void RaidBossSelectPresenter::ConnectButtons()
{
    const bool hasBoss = !_noBoss->IsActive();
    _joinButton->SetInteractable(hasBoss);
    _createRoomButton->SetInteractable(hasBoss);
    _createRoomButton->SetActive(_isMulti);
    _findRoomButton->SetActive(_isMulti);

    OnPress(this, _joinButton, [this]() -> Task<> {
        const RaidBossMaster* boss = _currentBossInfo->Master();
        if (_isMulti)
            return MultiRoomSelectHelper::ConfirmJoinAsync(/*isBattle*/ false, boss->RoomId, _master, nullptr);
        return SceneManager::LoadSceneAsync<SingleMusicSelectPresenter>([boss](Ref<SingleMusicSelectPresenter> screen) {
            return screen->InitializeAsync(std::nullopt, ChartDifficulty::Easy, boss);
        });
    });
    OnPress(this, _createRoomButton,
            [this] { return OpenPopupAsync<CreatePrivateRoomPopup>(_currentBossInfo->Master()->RoomId, _master); });
    OnPress(this, _findRoomButton, [] { return OpenPopupAsync<JoinPrivateRoomPopup>(); });
}

namespace {

// The link scene:RaidBossSelect opens this screen for playing alone, and scene:RaidBossSelect,1 for playing with
// others.
const SceneLink raidBossSelectLink("RaidBossSelect", [](const LinkItems& items) {
    return SceneLink::With<RaidBossSelectPresenter>([isMulti = items.Number(1) == 1](auto screen) {
        const auto isRaid = [](const EventMaster* event) { return event->Type == EventType::Raid; };
        const EventMaster* current = EventMaster::GetCurrent();
        return screen->InitializeAsync(current && isRaid(current) ? current : EventMaster::First(isRaid), isMulti);
    });
});

class RaidBossSelectDebugStarter : public DebugStarterBase<RaidBossSelectPresenter> {
    Task<> InitializeAsync(Ref<RaidBossSelectPresenter> screen) override
    {
        co_await screen->InitializeAsync(co_await BeginEventAsync(EventType::Raid), _isMulti);
    }

    Setting<bool> _isMulti{this, "_isMulti"};
};

} // namespace

REGISTER_COMPONENT(RaidBossSelectDebugStarter);
