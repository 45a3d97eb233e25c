#include "features/events/EventKind.h"
#include "features/events/bingo/EventBingoModule.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "live/result/event/LiveResultEventBingoModule.h"
#include "master/events/EventMaster.h"

using Shared::Services::EventBingoData;

namespace {

class BingoEvent : public EventKind {
public:
    BingoEvent() : EventKind(EventType::Bingo, typeid(EventBingoData)) {}

    Task<> JoinTopAsync(const EventMaster* event, Shared::Services::EventInfo info,
                        Ref<EventCommonButtonsView> buttons) const override
    {
        return AddAsync<EventBingoModule>(std::static_pointer_cast<EventBingoData>(info.EventData), event, buttons);
    }

    Task<> JoinResultAsync(const EventMaster* event, Data data, std::shared_ptr<const LiveResultData>,
                           float) const override
    {
        return AddAsync<LiveResultEventBingoModule>(event, static_cast<const EventBingoData&>(*data));
    }

protected:
    void OpenLives(const EventMaster* event, bool) const override
    {
        MultiRoomSelectPresenter::Load(LiveType::SingleBattle, event);
    }
};

const BingoEvent bingo;

} // namespace
