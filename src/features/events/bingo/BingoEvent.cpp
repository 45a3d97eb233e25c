#include "features/events/EventKind.h"
#include "features/events/bingo/EventBingoModule.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "live/result/event/LiveResultEventBingoModule.h"
#include "master/events/EventMaster.h"

using Shared::Services::EventBingoData;

namespace {

class BingoEvent : public EventKind {
public:
    BingoEvent() : EventKind(EventType::Bingo) {}

    Task<> SetUpTopAsync(Top top) const override
    {
        return AddToTopAsync<EventBingoModule>(top, As<EventBingoData>(top.Info.EventData), top.Event, top.Buttons);
    }

    Task<> ShowResultAsync(Result result) const override
    {
        return AddAsync<LiveResultEventBingoModule>(result.Event, *As<EventBingoData>(result.Data), result.IsSeen());
    }

protected:
    void OpenLives(const EventMaster* event, bool) const override
    {
        MultiRoomSelectPresenter::Load(LiveType::SingleBattle, event);
    }
};

const BingoEvent bingo;

} // namespace
