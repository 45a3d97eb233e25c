#pragma once

#include "engine/scene/Component.h"
#include "engine/streams/Subject.h"

class IParameterBonusMaster;
struct EventMaster;

// Shows for which raid boss, or for which medley (set list) of a medley event, the deck's power is calculated. Each of
// them gives a bonus to different cards. The view is placed beside the deck while an event is running. Each kind of
// event that has bosses or medleys derives a class of its own.
class EventSpecificSelectView : public Component {
public:
    // If the deck is for a live with a certain boss or set list, `bonusMaster` is that boss or set list. Otherwise it
    // is null.
    virtual Task<> InitializeAsync(const EventMaster* eventMaster, const IParameterBonusMaster* bonusMaster) = 0;

    const Stream<const IParameterBonusMaster*>& OnChangeSpecific() const { return _onChangeSpecific; }

protected:
    Subject<const IParameterBonusMaster*> _onChangeSpecific;
};
