#include "features/events/slot/EventSlotModule.h"

#include "assets/sound/SoundExtensions.h"
#include "features/events/EventTermFilters.h"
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
