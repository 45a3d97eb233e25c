#pragma once

#include "features/multi/MultiModuleBase.h"
#include "shared/streaminghub/IMultiLiveHub.h"

class MultiDeadLineTimer;
class MultiMusicSelectWindowView;
class MultiUserStatus;
class MusicSelectModule;
struct MusicMaster;

// Every member of a room picks a song before the deadline; for whoever does not, one is drawn.
class MultiMusicSelectPresenter : public MultiModuleBase {
public:
    using MultiModuleBase::InitializeAsync;
    Task<> InitializeAsync(Date deadline);

private:
    using MusicInfos = Shared::StreamingHub::MultiLivePushes::MusicInfos;

    bool IsMedley() const;
    bool IsFairUseRoom() const;
    void ConnectChoices();
    // The first call counts. Without a song the room chooses one.
    Task<> ChooseAsync(const MusicMaster* music, bool isDelegation);
    // From the list as it is narrowed down, or else from all that the room admits.
    const MusicMaster* GetRandomFilteredMusic() const;
    const MusicMaster* GetRandomMusic() const;
    void GoOn(const MusicInfos& infos, Date difficultyDeadline);

    ModuleField<MusicSelectModule> _musicSelectModule{this, "_musicSelectModule", {.ForceUnload = true}};
    Wired<MultiMusicSelectWindowView> _musicSelectWindow{this, "_musicSelectWindow"};
    Wired<MultiDeadLineTimer> _timer{this, "_timer"};
    Wired<MultiUserStatus> _userStatus{this, "_userStatus"};
};
