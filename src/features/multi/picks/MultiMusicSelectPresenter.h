#pragma once

#include "features/multi/MultiModuleBase.h"
#include "shared/streaminghub/IMultiLiveHub.h"

class MultiDeadLineTimer;
class MultiMusicSelectWindowView;
class MultiUserStatus;
class MusicSelectModule;
struct MusicMaster;

// The screen on which each member of a room picks a song. If they have not done so by the deadline, they get a random
// one.
class MultiMusicSelectPresenter : public MultiModuleBase {
public:
    using MultiModuleBase::InitializeAsync;
    Task<> InitializeAsync(Date deadline);

private:
    using MusicInfos = Shared::StreamingHub::MultiLivePushes::MusicInfos;

    bool IsMedley() const;
    bool IsFairUseRoom() const;
    void ConnectChoices();
    // Sends the player's choice to the room. Only the first call has an effect. If `music` is null, nothing is sent,
    // and the room chooses a song.
    Task<> ChooseAsync(const MusicMaster* music, bool isDelegation);
    // Returns a random song from the filtered list. Songs that the player does not own are left out. If no song
    // remains, returns a random one of all songs that the room and the player's options allow.
    const MusicMaster* GetRandomFilteredMusic() const;
    const MusicMaster* GetRandomMusic() const;
    void GoOn(const MusicInfos& infos, Date difficultyDeadline);

    ModuleField<MusicSelectModule> _musicSelectModule{this, "_musicSelectModule", {.ForceUnload = true}};
    Wired<MultiMusicSelectWindowView> _musicSelectWindow{this, "_musicSelectWindow"};
    Wired<MultiDeadLineTimer> _timer{this, "_timer"};
    Wired<MultiUserStatus> _userStatus{this, "_userStatus"};
};
