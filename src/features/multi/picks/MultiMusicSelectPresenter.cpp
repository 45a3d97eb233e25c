#include "features/multi/picks/MultiMusicSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "features/multi/connection/MadeUpRoom.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/multi/picks/MultiDeadLineTimer.h"
#include "features/multi/picks/MultiDifficultySelectPresenter.h"
#include "features/multi/picks/MultiMedleyDifficultySelectPresenter.h"
#include "features/multi/picks/MultiMusicRoulettePresenter.h"
#include "features/multi/picks/MultiMusicSelectWindowView.h"
#include "features/multi/picks/MultiUserStatus.h"
#include "features/music/select/MusicSelectModule.h"
#include "framework/appbase/Option.h"
#include "framework/popup/PopupRoot.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/events/RaidBossMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/logic/RoomRules.h"

REGISTER_COMPONENT(MultiMusicSelectPresenter, MultiModuleBase);

Task<> MultiMusicSelectPresenter::InitializeAsync(Date deadline)
{
    const RaidBossMaster* boss = _holder->GetRaidBossMaster();
    _titleHeaderModule->UpdateData(boss ? boss->Name : _holder->Master()->Name, CommonTextType::MusicSelect);
    _userStatus->Initialize(_holder->Users());
    OfferStamps(_userStatus->StampAreas());
    ConnectChoices();

    _timer->OnTimerComplete().Subscribe(this, [this] {
        if (_holder->IsConnecting())
            ChooseAsync(GetRandomFilteredMusic(), true).RunInBackground();
    });
    const auto& room = _holder->Receiver();
    room.OnSelectMusic.Subscribe(
        this, [this](const auto& pick) { _userStatus->SetDecided(_holder->GetUserIndex(std::get<0>(pick))); });
    _holder->OnUserChanged().Subscribe(this, [this] { _userStatus->SetLeft(_holder->LeftPlaces()); });
    room.OnBeginDifficultySelect.First().Subscribe(
        this, [this](const auto& begin) { GoOn(std::get<0>(begin), std::get<1>(begin)); });

    co_await _musicSelectModule->InitializeAsync(
        Ref<MultiMusicSelectWindowView>(_musicSelectWindow),
        {.Mode = MusicSelectMode::Multi, .ShowLesson = false, .IsForceFairUseOnly = IsFairUseRoom()});
    // The timer starts only after the song list has been loaded, because at the deadline a random song is taken from
    // the list.
    _timer->Initialize(deadline);
}

bool MultiMusicSelectPresenter::IsMedley() const
{
    return _holder->Master()->Type == LiveType::Medley;
}

bool MultiMusicSelectPresenter::IsFairUseRoom() const
{
    return _holder->PrivateRoomInfo() && _holder->PrivateRoomInfo()->IsFairUse;
}

void MultiMusicSelectPresenter::ConnectChoices()
{
    _musicSelectWindow->OnDecide().Subscribe(
        this, [this](const ChartItem& chart) { ChooseAsync(chart->Master->Music(), false).Forget(); });
    // In a medley, one song of every member is played. So nobody can leave the choice to the others, and
    // DelegationButton() is disabled. RandomButton() still works. In a medley, it sets `isDelegation`, but only to tell
    // the other members that the song was chosen at random.
    _musicSelectWindow->DelegationButton()->SetInteractable(!IsMedley());
    OnPress(this, _musicSelectWindow->DelegationButton(),
            [this] { return ChooseAsync(GetRandomFilteredMusic(), true); });
    OnPress(this, _musicSelectWindow->RandomButton(),
            [this] { return ChooseAsync(GetRandomFilteredMusic(), IsMedley()); });
}

Task<> MultiMusicSelectPresenter::ChooseAsync(const MusicMaster* music, bool isDelegation)
{
    if (_musicSelectWindow->IsSelected())
        return {};
    _musicSelectWindow->SetSelected();
    return music ? UnlessTooLateAsync(_holder->Client()->SelectMusicAsync(music->Id, isDelegation)) : Task<>();
}

const MusicMaster* MultiMusicSelectPresenter::GetRandomFilteredMusic() const
{
    std::vector<const MusicMaster*> choices;
    for (const ChartItem& chart : _musicSelectModule->FilteredCharts()) {
        const MusicMaster* music = chart->Master->Music();
        if (Player::IsOwnedMusic(music) && std::ranges::find(choices, music) == choices.end())
            choices.push_back(music);
    }
    return choices.empty() ? GetRandomMusic() : Orvel::Extensions::RandomOrDefault(choices);
}

const MusicMaster* MultiMusicSelectPresenter::GetRandomMusic() const
{
    const bool isFairUseOnly = IsFairUseRoom() || Option::Current().IsShowOnlyFairUseMusic;
    return Orvel::Extensions::RandomOrDefault(MusicMaster::Where(
        [=](const MusicMaster* music) { return Shared::Logic::IsOfferedInRoom(music, isFairUseOnly); }));
}

void MultiMusicSelectPresenter::GoOn(const MusicInfos& infos, Date difficultyDeadline)
{
    PopupRoot::DestroyAllPopups();
    _musicSelectWindow->HideWaitMessage();
    if (!IsMedley()) {
        GoOnTo<MultiMusicRoulettePresenter>(
            [infos, difficultyDeadline](auto screen) { return screen->InitializeAsync(infos, difficultyDeadline); });
        return;
    }
    // The songs of a medley are listed in the order of the members' places in the room.
    std::map<int, int> picks;
    for (const auto& info : infos)
        picks.emplace(_holder->GetUserIndex(info.UserId), info.MusicId);
    std::vector<int> musicIds;
    for (const auto& [place, musicId] : picks)
        musicIds.push_back(musicId);
    GoOnTo<MultiMedleyDifficultySelectPresenter>(
        [musicIds, difficultyDeadline](auto screen) { return screen->InitializeAsync(musicIds, difficultyDeadline); });
}

namespace {

class MultiMusicSelectDebugStarter : public DebugStarterBase<MultiMusicSelectPresenter> {
    Task<> InitializeAsync(Ref<MultiMusicSelectPresenter> screen) override
    {
        MadeUpRoom::Create(*screen->Holder());
        return screen->InitializeAsync(DateTimeHelper::Now().AddSeconds(60));
    }
};

} // namespace

REGISTER_COMPONENT(MultiMusicSelectDebugStarter);
