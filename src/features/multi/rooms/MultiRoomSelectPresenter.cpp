#include "features/multi/rooms/MultiRoomSelectPresenter.h"

#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundPlayer.h"
#include "features/cards/decks/DeckPowerView.h"
#include "features/multi/rooms/CreatePrivateRoomPopup.h"
#include "features/multi/rooms/JoinPrivateRoomPopup.h"
#include "features/multi/rooms/MultiRoomSelectCell.h"
#include "features/multi/rooms/MultiRoomSelectHelper.h"
#include "features/multi/rooms/MultiRoomSelectSaveData.h"
#include "features/options/AssistOption.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/cards/ParameterMasters.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "shared/Player.h"
#include "shared/logic/RoomRules.h"

REGISTER_COMPONENT(MultiRoomSelectPresenter, StandardSceneBase);

static bool RaisesPower(const EventSpecificBonusMaster& bonus)
{
    const auto all = {bonus.CharacterMatchParameterBonus(), bonus.AttributeMatchParameterBonus(),
                      bonus.AllMatchParameterBonus()};
    return std::ranges::any_of(all, [](const ParameterBonusMaster* each) { return each && each->Value > 0; });
}

void MultiRoomSelectPresenter::Load(LiveType liveType, const EventMaster* eventMaster)
{
    SceneManager::LoadSceneAsync<MultiRoomSelectPresenter>([=](Ref<MultiRoomSelectPresenter> screen) {
        return screen->InitializeAsync(liveType, eventMaster);
    }).Forget();
}

Task<> MultiRoomSelectPresenter::InitializeAsync(LiveType liveType, const EventMaster* eventMaster)
{
    AssistOption::Discard();
    _titleHeaderModule->UpdateData(MultiRoomMaster::GetMultiRoomTitle(liveType), CommonTextType::RoomSelect);

    const bool isBattle = liveType == LiveType::SingleBattle;
    const auto* bonus = Shared::Logic::BonusInRoom(liveType, eventMaster);
    const auto power = Player::GetMainDeckParameterDetail(bonus);
    _deckPowerView->SetData(power, false);
    _eventBonus->SetActive(bonus && RaisesPower(*bonus));
    _privateRoomObject->SetActive(!isBattle);

    co_await ShowRoomsAsync(liveType, power.Total);
    ConnectButtons(isBattle, eventMaster);
    DeepLinkManager::SetEnabled(true);
}

Task<> MultiRoomSelectPresenter::ShowRoomsAsync(LiveType liveType, int deckPower)
{
    const int savedId = MultiRoomSelectSaveData::Load().RoomIdOf(liveType);
    std::vector<const MultiRoomMaster*> rooms = MultiRoomMaster::GetNormalRoomList();
    std::erase_if(rooms, [liveType](const MultiRoomMaster* room) { return room->Type != liveType; });
    rooms.resize(std::min(rooms.size(), _cells.size()));

    std::vector<Task<>> pictures;
    for (std::size_t index = 0; index < rooms.size(); ++index)
        pictures.push_back(_cells[index]->SetDataAsync(rooms[index], deckPower));
    co_await WhenAll(std::move(pictures));
    if (rooms.empty())
        co_return;

    // If the player's deck is now too weak for the saved room, the first room is selected instead. The saved one is not
    // overwritten.
    const auto saved = std::ranges::find_if(
        rooms, [&](const MultiRoomMaster* room) { return room->Id == savedId && room->CanJoin(deckPower); });
    const std::size_t chosen = saved == rooms.end() ? 0 : saved - rooms.begin();
    _cells[chosen]->SetOn(true);
    _roomId = rooms[chosen]->Id;
    // The selected cell emits its id as soon as it gets a subscriber. This first id is skipped, because the player has
    // not chosen anything yet.
    for (std::size_t index = 0; index < rooms.size(); ++index) {
        _cells[index]->OnPush().Skip(index == chosen).Subscribe(this, [this, liveType](int roomId) {
            SoundPlayer::SE().Play(OutgameSE::OK);
            MultiRoomSelectSaveData saveData = MultiRoomSelectSaveData::Load();
            saveData.SetRoomId(liveType, roomId);
            saveData.Save();
            _roomId = roomId;
        });
    }
}

void MultiRoomSelectPresenter::ConnectButtons(bool isBattle, const EventMaster* eventMaster)
{
    for (const Ref<Button> button : std::initializer_list<Ref<Button>>{_joinButton, _createRoomButton})
        button->SetInteractable(_roomId != 0);
    OnPress(this, _joinButton, [this, isBattle, eventMaster] {
        return MultiRoomSelectHelper::ConfirmJoinAsync(isBattle, _roomId, eventMaster, [] {
            return StatusHeaderModule::ShowVoltageRecoveryPopupAsync(/*showRehearsalButton*/ false,
                                                                     /*isMultiLiveNow*/ false);
        });
    });
    OnPress(this, _createRoomButton,
            [this, eventMaster] { return OpenPopupAsync<CreatePrivateRoomPopup>(_roomId, eventMaster); });
    OnPress(this, _findRoomButton, [] { return OpenPopupAsync<JoinPrivateRoomPopup>(); });
}

namespace {

// The link scene:MultiRoomSelect[,TYPE], where TYPE is a value of LiveType. For SingleBattle, the screen offers the
// battles of the current event.
const SceneLink multiRoomSelectLink("MultiRoomSelect", [](const LinkItems& items) {
    const auto type = static_cast<LiveType>(items.Number(1).value_or(std::to_underlying(LiveType::Single)));
    return SceneLink::With<MultiRoomSelectPresenter>([type](auto screen) {
        return screen->InitializeAsync(type, type == LiveType::SingleBattle ? EventMaster::GetCurrent() : nullptr);
    });
});

class MultiRoomSelectDebugStarter : public DebugStarterBase<MultiRoomSelectPresenter> {
    Task<> InitializeAsync(Ref<MultiRoomSelectPresenter> screen) override
    {
        return screen->InitializeAsync(LiveType::Medley, nullptr);
    }
};

} // namespace

REGISTER_COMPONENT(MultiRoomSelectDebugStarter);
