#include "features/events/EventKind.h"
#include "features/events/raid/EventRaidModule.h"
#include "features/events/raid/RaidBossSelectPresenter.h"
#include "live/result/event/LiveResultEventRaidModule.h"
#include "master/events/EventMaster.h"

using Shared::Services::EventRaidData;

namespace {

class RaidEvent : public EventKind {
public:
    RaidEvent() : EventKind(EventType::Raid, typeid(EventRaidData)) {}

    Task<> JoinTopAsync(const EventMaster* event, Shared::Services::EventInfo info,
                        Ref<EventCommonButtonsView> buttons) const override
    {
        return AddAsync<EventRaidModule>(std::static_pointer_cast<EventRaidData>(info.EventData), event, buttons);
    }

    // A live that attacked nobody has nothing to show.
    Task<> JoinResultAsync(const EventMaster*, Data data, std::shared_ptr<const LiveResultData>, float) const override
    {
        const auto raid = std::static_pointer_cast<EventRaidData>(data);
        return raid->TargetBossInfo ? AddAsync<LiveResultEventRaidModule>(raid) : Task<>();
    }

protected:
    void OpenLives(const EventMaster* event, bool isMulti) const override
    {
        RaidBossSelectPresenter::Load(event, isMulti);
    }
};

const RaidEvent raid;

} // namespace
