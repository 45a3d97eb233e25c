#pragma once

#include "engine/services/AddressOpener.h"
#include "engine/services/standins/StandIn.h"
#include "engine/streams/Event.h"

namespace Engine {

// Starts the command that is named in the settings, with the address as its only argument. Nothing is started in tests
// with a stepped clock.
class AddressOpenerStandIn : public AddressOpener, public StandIn<AddressOpenerStandIn> {
public:
    bool Open(std::string_view address) override;

    // Raised with the whole address, for tests that act as the browser. Requests() contains the address only without
    // its secrets.
    Event<std::string> OnOpened;
};

} // namespace Engine
