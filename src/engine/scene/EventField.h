#pragma once

#include "engine/scene/Field.h"
#include "engine/streams/Event.h"

namespace Engine {

// Lets a layout connect an event to an Operation, as in click="close". The component declares it like this:
//
//     EventField _click{this, "click", OnClick};
class EventField final : public Field {
public:
    EventField(FieldHolder* holder, const char* name, EventBase& event) : Field(holder, name), _event(event) {}

    EventBase& GetEvent() const { return _event; }

private:
    EventBase& _event;
};

} // namespace Engine
