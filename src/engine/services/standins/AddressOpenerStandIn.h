#pragma once

#include "engine/services/AddressOpener.h"
#include "engine/services/standins/StandIn.h"
#include "engine/streams/Event.h"

namespace Engine {

// Starts the command of the settings with the address as its one argument. Under the stepped clock nobody is
// watching, and nothing is started.
class AddressOpenerStandIn : public AddressOpener, public StandIn<AddressOpenerStandIn> {
public:
    bool Open(std::string_view address) override;

    // The whole address, of which the list of requests has only a part: for a test that plays the browser.
    Event<std::string> OnOpened;
};

} // namespace Engine
