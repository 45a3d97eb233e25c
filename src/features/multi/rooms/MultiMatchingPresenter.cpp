#include "features/multi/rooms/MultiMatchingPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "assets/sound/SoundPlayer.h"
#include "features/multi/MultiTicker.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/multi/picks/MultiMusicSelectPresenter.h"
#include "features/multi/rooms/MultiMatchingUserView.h"
#include "features/stamps/StampModule.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "master/live/MultiRoomMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(MultiMatchingPresenter, MultiModuleBase);

Task<> MultiMatchingPresenter::InitializeAsync(int roomId, const EventMaster* eventMaster)
{
    co_await _holder->ConnectAsync(roomId, eventMaster);
    _titleHeaderModule->UpdateData(CommonTextType::Live, _holder->Master()->Name);
    InvokeInitialize();
}

void MultiMatchingPresenter::InvokeInitialize()
{
    for (std::size_t index = 0; index < _userViews.size(); ++index)
        _userViews[index]->Initialize(static_cast<int>(index));
    _holder->OnUserChanged().Subscribe(this, [this] { ShowMembers(); });
    OfferStamps(StampModule::AreasOf(_userViews));
    _holder->Receiver().OnBeginMusicSelect.First().Subscribe(
        this, [this](const auto& begin) { InvokeMusicSelectAsync(begin.first, begin.second).Forget(); });
}

bool MultiMatchingPresenter::IsFull() const
{
    return _holder->Users().size() == _userViews.size();
}

void MultiMatchingPresenter::ShowMembers()
{
    const auto& users = _holder->Users();
    for (std::size_t index = 0; index < _userViews.size(); ++index) {
        if (index < users.size())
            _userViews[index]->SetData(users[index]);
        else
            _userViews[index]->Clear();
    }
}

Task<> MultiMatchingPresenter::InvokeMusicSelectAsync(Date deadline,
                                                      Shared::StreamingHub::MultiLivePushes::Voltages voltages)
{
    constexpr float ReadySeconds = 1;

    SoundPlayer::SE().Play(OutgameSE::MultiMatched);
    // From now on, the player can no longer go back, and has paid stamina if the room is for a battle. But if the
    // player is already leaving the room, their stamina and the back button stay as they are. The next screen uses the
    // same back button.
    const bool isLeaving = SceneManager::IsLoading() && SceneManager::CurrentScene().Get() == this;
    if (!isLeaving) {
        if (const auto* voltage = voltages.Find(Player::Data->Profile->Id))
            Player::Data->Voltage = *voltage;
        _backButtonModule->SetInteractable(false);
    }
    co_await _readyTicker->ShowAsync();
    co_await Delay(ReadySeconds);
    co_await _readyTicker->HideAsync();
    GoOnTo<MultiMusicSelectPresenter>([deadline](auto screen) { return screen->InitializeAsync(deadline); });
}

namespace {

class MultiMatchingDebugStarter : public DebugStarterBase<MultiMatchingPresenter> {
    Task<> InitializeAsync(Ref<MultiMatchingPresenter> screen) override { return screen->InitializeAsync(1, nullptr); }
};

} // namespace

REGISTER_COMPONENT(MultiMatchingDebugStarter);
