#pragma once

#include "engine/scene/Operation.h"
#include "engine/streams/Subject.h"

namespace Orvel::Plugins {

// Reports each address with which the application is opened. The platform's own code passes the addresses to this
// class. The game's deep links do not arrive here, but through Application::OnLink.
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
