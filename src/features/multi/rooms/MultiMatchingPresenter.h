#pragma once

#include "features/multi/MultiModuleBase.h"
#include "shared/streaminghub/IMultiLiveHub.h"

class BackButtonModule;
struct EventMaster;
class MultiMatchingUserView;
class MultiTicker;

// Waits for the others in a public room. The room itself says when it goes on.
class MultiMatchingPresenter : public MultiModuleBase {
public:
    using MultiModuleBase::InitializeAsync;
    // Matches first. When that fails, the player stays where they were.
    Task<> InitializeAsync(int roomId, const EventMaster* eventMaster);

protected:
    void InvokeInitialize();
    bool IsFull() const;

    ModuleField<BackButtonModule> _backButtonModule{this, "_backButtonModule"};

private:
    void ShowMembers();
    Task<> InvokeMusicSelectAsync(Date deadline, Shared::StreamingHub::MultiLivePushes::Voltages voltages);

    Wired<MultiMatchingUserView[]> _userViews{this, "_userViews"};
    Wired<MultiTicker> _readyTicker{this, "_readyTicker"};
};
