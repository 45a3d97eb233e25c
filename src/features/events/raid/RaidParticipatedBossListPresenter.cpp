#include "features/events/raid/RaidParticipatedBossListPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "engine/net/RpcError.h"
#include "features/events/common/EventStarter.h"
#include "features/events/raid/RaidBossSelectListView.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/events/EventMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IEventRaidService.h"
#include "shared/services/ApiStatusCode.h"

using namespace Shared::Services;

REGISTER_COMPONENT(RaidParticipatedBossListPresenter, EventSceneBase);

Task<> RaidParticipatedBossListPresenter::InitializeAsync(const EventMaster* master, std::shared_ptr<Context> context)
{
    _master = master;
    _titleHeaderModule->UpdateData(CommonTextType::Event, CommonTextType::InvestigationLiveHistory);
    const auto bosses = co_await Outcome(ApiClient::Create<IEventRaidService>().GetParticipatedBossesAsync(master->Id));
    if (const auto* refusal = bosses.As<RpcError>(); !refusal || !refusal->Is(ApiStatusCode::TermsNotValid))
        bosses.Rethrow();
    _raidBossSelectListView->Initialize({});
    _raidBossSelectListView->SetList(bosses ? *bosses : std::vector<RaidBossInfo>(), context->ScrollPosition);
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
