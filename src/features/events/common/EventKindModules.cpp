#include "features/events/common/EventKindModules.h"

#include "features/events/bingo/EventBingoModule.h"
#include "features/events/common/EventCommonButtonsView.h"
#include "features/events/medley/EventMedleyModule.h"
#include "features/events/poker/EventPokerModule.h"
#include "features/events/raid/EventRaidModule.h"
#include "features/events/slot/EventSlotModule.h"
#include "framework/scene/SceneManager.h"

using namespace Shared::Services;

Task<> LoadEventKindModuleAsync(const EventMaster* master, EventInfo info, Ref<EventCommonButtonsView> buttons)
{
    if (const auto bingo = std::dynamic_pointer_cast<EventBingoData>(info.EventData))
        co_await SceneManager::LoadModuleAsync<EventBingoModule>(
            [=](Ref<EventBingoModule> module) { return module->InitializeAsync(bingo, master, buttons); });
    else if (std::dynamic_pointer_cast<EventMedleyData>(info.EventData))
        co_await SceneManager::LoadModuleAsync<EventMedleyModule>(
            [=](Ref<EventMedleyModule> module) { return module->InitializeAsync(master); });
    else if (const auto poker = std::dynamic_pointer_cast<EventPokerData>(info.EventData))
        co_await SceneManager::LoadModuleAsync<EventPokerModule>(
            [=](Ref<EventPokerModule> module) { return module->InitializeAsync(poker, master, buttons, info); });
    else if (const auto raid = std::dynamic_pointer_cast<EventRaidData>(info.EventData))
        co_await SceneManager::LoadModuleAsync<EventRaidModule>(
            [=](Ref<EventRaidModule> module) { return module->InitializeAsync(raid, master, buttons); });
    else if (const auto slot = std::dynamic_pointer_cast<EventSlotData>(info.EventData))
        co_await SceneManager::LoadModuleAsync<EventSlotModule>(
            [=](Ref<EventSlotModule> module) { return module->InitializeAsync(slot, master); });
}
