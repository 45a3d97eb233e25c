#include "features/events/common/EventKindModules.h"

#include "features/events/common/EventCommonButtonsView.h"
#include "framework/scene/SceneManager.h"
#include "shared/services/EventRecords.h"

using namespace Shared::Services;

Task<> LoadEventKindModuleAsync(const EventMaster*, EventInfo, Ref<EventCommonButtonsView>)
{
    co_return;
}
