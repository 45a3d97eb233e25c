#include "features/multi/connection/MadeUpRoom.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/multi/live/MultiLivePresenter.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "live/start/LiveStartInfo.h"

// Starts a rehearsal in a made-up room, without telling the server.
class MultiLiveDebugStarter : public DebugStarterBase<MultiLivePresenter> {
    Task<> InitializeAsync(Ref<MultiLivePresenter> screen) override
    {
        const auto startInfo = LiveStartInfo::CreateMock(/*isMedley*/ false);
        startInfo->IsMulti = true;
        MadeUpRoom::CreateLiveMock(*screen->Holder(), startInfo->ChartIds());
        co_await screen->InitializeAsync(startInfo);
        // The screen must be open before the signal to begin, because this signal starts the live at once.
        SceneManager::OnOpened.Add(screen.Get(),
                                   [screen](auto) { screen->Holder()->Receiver().OnBeginLive.Emit({.PlayIdx = 0}); });
    }
};

REGISTER_COMPONENT(MultiLiveDebugStarter);
