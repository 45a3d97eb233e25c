#include "features/events/slot/EventSlotModule.h"

#include "assets/sound/SoundExtensions.h"
#include "features/events/EventTermFilters.h"
#include "features/events/common/EventStarter.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"

class LiveModeSelectPresenter;

REGISTER_COMPONENT(EventSlotModule, FadeModuleBase);

Task<> EventSlotModule::InitializeAsync(std::shared_ptr<Shared::Services::EventSlotData> slotData,
                                        const EventMaster* master)
{
    EventMasterExtensions::PointAggregateTermFilter(SoundExtensions::AddSE(_liveButton->OnClick), master)
        .Subscribe(this, [] { SceneManager::BackToAsync<LiveModeSelectPresenter>().Forget(); });
    _slotCommonView->Initialize(master, std::move(slotData));
    _liveButton->SetActive(master->IsOpeningTerm());
    _aggregateImage->SetActive(master->IsCountingTerm());
    _resultAnnouncementImage->SetActive(master->IsResultTerm());
    return {};
}

namespace {

class EventSlotDebugStarter : public DebugStarterBase<EventSlotModule> {
    Task<> InitializeAsync(Ref<EventSlotModule> module) override
    {
        co_await module->InitializeAsync(std::make_shared<Shared::Services::EventSlotData>(),
                                         co_await BeginEventAsync(EventType::Slot));
    }
};

} // namespace

REGISTER_COMPONENT(EventSlotDebugStarter);
