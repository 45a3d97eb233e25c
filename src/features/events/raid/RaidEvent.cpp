#include "features/events/EventKind.h"
#include "features/events/raid/EventRaidModule.h"
#include "features/events/raid/RaidBossSelectPresenter.h"
#include "live/result/event/LiveResultEventRaidModule.h"
#include "master/events/EventMaster.h"

using Shared::Services::EventRaidData;

namespace {

class RaidEvent : public EventKind {
public:
    RaidEvent() : EventKind(EventType::Raid) {}

    Task<> SetUpTopAsync(Top top) const override
    {
        return AddToTopAsync<EventRaidModule>(top, As<EventRaidData>(top.Info.EventData), top.Event, top.Buttons);
    }

    // If the live was not played against a boss, there is nothing to show.
    Task<> ShowResultAsync(Result result) const override
    {
        const auto raid = As<EventRaidData>(result.Data);
        return raid->TargetBossInfo ? AddAsync<LiveResultEventRaidModule>(raid, result.IsSeen()) : Task<>();
    }

protected:
    void OpenLives(const EventMaster* event, bool isMulti) const override
    {
        RaidBossSelectPresenter::Load(event, isMulti);
    }
};

const RaidEvent raid;

} // namespace
