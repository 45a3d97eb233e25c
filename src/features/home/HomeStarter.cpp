#include "features/home/HomePresenter.h"
#include "framework/appbase/TipsSaveData.h"
#include "framework/scene/DebugStarterBase.h"

// Opened by itself, home is there to be looked at: its tips count as read.
struct HomeStarter : DebugStarterBase<HomePresenter> {
    Task<> AwakeAsync() override
    {
        TipsSaveData::Instance().SetDisplayed("Home");
        return {};
    }
};

REGISTER_COMPONENT(HomeStarter);
