#include "features/home/HomePresenter.h"
#include "features/home/LoginPerformances.h"
#include "framework/scene/DebugStarterBase.h"

// Opened by itself, home is there to be looked at: nothing comes before it.
struct HomeDebugStarter : DebugStarterBase<HomePresenter> {
    Task<> AwakeAsync() override
    {
        LoginPerformances::Skip();
        return {};
    }
};

REGISTER_COMPONENT(HomeDebugStarter);
