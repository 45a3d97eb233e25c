#pragma once

#include "engine/scene/Operation.h"
#include "engine/streams/Subject.h"

namespace Orvel::Plugins {

// When the application is opened with an address, the platform's own code can pass the address to this class, which
// reports it. The game's deep links do not use this class: they arrive through Application::OnLink.
class URLScheme : public Component {
public:
    // The first call creates the component that receives the addresses.
    static Stream<std::string> OnOpen();

    // Called by the platform's own code. Throws std::invalid_argument when the text does not begin with a scheme, such
    // as "https:".
    void URLSchemeReceiver(const std::string& uri);

private:
    Operation _receive{this, "URLSchemeReceiver", [this](const std::string& uri) { URLSchemeReceiver(uri); }};
    Subject<std::string> _opened;
};

} // namespace Orvel::Plugins
