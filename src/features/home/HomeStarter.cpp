#include "features/home/HomePresenter.h"
#include "features/home/LoginPerformances.h"
#include "framework/appbase/TipsSaveData.h"
#include "framework/scene/DebugStarterBase.h"

// Opened by itself, home is there to be looked at: its tips count as read, and nothing comes before it.
struct HomeStarter : DebugStarterBase<HomePresenter> {
    Task<> AwakeAsync() override
    {
        TipsSaveData::Instance().SetDisplayed("Home");
        LoginPerformances::Skip();
        return {};
    }
};

REGISTER_COMPONENT(HomeStarter);
