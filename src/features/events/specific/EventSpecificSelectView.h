#pragma once

#include "engine/scene/Component.h"
#include "engine/streams/Subject.h"

class IParameterBonusMaster;
struct EventMaster;

// Beside a deck, while an event runs: the boss or the set list whose bonus its power counts. Each kind of event that
// has such targets derives its own.
class EventSpecificSelectView : public Component {
public:
    // `bonusMaster` is the target that is settled already, or null.
    virtual Task<> InitializeAsync(const EventMaster* eventMaster, const IParameterBonusMaster* bonusMaster) = 0;

    const Stream<const IParameterBonusMaster*>& OnChangeSpecific() const { return _onChangeSpecific; }

protected:
    Subject<const IParameterBonusMaster*> _onChangeSpecific;
};
