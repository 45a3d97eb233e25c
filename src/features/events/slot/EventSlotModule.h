#pragma once

#include "features/events/slot/SlotCommonView.h"
#include "framework/appbase/FadeModuleBase.h"

// What a slot event adds to its main screen. The slot machine can be played until the event ends, even while the
// event's points are being counted.
class EventSlotModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<Shared::Services::EventSlotData> slotData, const EventMaster* master);

private:
    Wired<Button> _liveButton{this, "_liveButton"};
    Wired<SlotCommonView> _slotCommonView{this, "_slotCommonView"};
    Wired<Node> _aggregateImage{this, "_aggregateImage"};
    Wired<Node> _resultAnnouncementImage{this, "_resultAnnouncementImage"};
};
