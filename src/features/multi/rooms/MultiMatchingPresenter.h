#pragma once

#include "features/multi/MultiModuleBase.h"
#include "shared/streaminghub/IMultiLiveHub.h"

class BackButtonModule;
struct EventMaster;
class MultiMatchingUserView;
class MultiTicker;

// The screen on which the player waits for the other members of a public room. The room decides when the choice of
// songs begins.
class MultiMatchingPresenter : public MultiModuleBase {
public:
    using MultiModuleBase::InitializeAsync;
    // Finds a room and joins it before this screen is shown. If that fails, the player stays on the previous screen.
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
