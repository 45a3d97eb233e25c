#include "features/home/HomePresenter.h"
#include "features/home/LoginPerformances.h"
#include "framework/scene/DebugStarterBase.h"

// Opens home directly, without playing the animations of LoginPerformances first.
struct HomeDebugStarter : DebugStarterBase<HomePresenter> {
    Task<> AwakeAsync() override
    {
        LoginPerformances::Skip();
        return {};
    }
};

REGISTER_COMPONENT(HomeDebugStarter);
