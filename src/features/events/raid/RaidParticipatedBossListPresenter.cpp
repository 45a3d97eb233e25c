#include "features/events/raid/RaidParticipatedBossListPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/events/common/EventStarter.h"
#include "features/events/raid/RaidBossSelectListView.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/events/EventMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IEventRaidService.h"

using namespace Shared::Services;

REGISTER_COMPONENT(RaidParticipatedBossListPresenter, EventSceneBase);

Task<> RaidParticipatedBossListPresenter::InitializeAsync(const EventMaster* master, std::shared_ptr<Context> context)
{
    _master = master;
    _titleHeaderModule->UpdateData(CommonTextType::Event, CommonTextType::InvestigationLiveHistory);
    std::vector<RaidBossInfo> bosses = co_await OrLeaveEventAsync(
        ApiClient::Create<IEventRaidService>().GetParticipatedBossesAsync(master->Id), master);
    _raidBossSelectListView->Initialize({});
    _raidBossSelectListView->SetList(std::move(bosses), context->ScrollPosition);
    Watch(this, [this] {
        return _raidBossSelectListView->GetContentPosition();
    }).Subscribe(this, [context](float position) { context->ScrollPosition = position; });
}

namespace {

class RaidParticipatedBossListDebugStarter : public DebugStarterBase<RaidParticipatedBossListPresenter> {
    Task<> InitializeAsync(Ref<RaidParticipatedBossListPresenter> screen) override
    {
        co_await screen->InitializeAsync(co_await BeginEventAsync(EventType::Raid), _context);
    }

    std::shared_ptr<RaidParticipatedBossListPresenter::Context> _context =
        std::make_shared<RaidParticipatedBossListPresenter::Context>();
};

} // namespace

REGISTER_COMPONENT(RaidParticipatedBossListDebugStarter);
