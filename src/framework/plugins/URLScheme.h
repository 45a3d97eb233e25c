#pragma once

#include "engine/scene/Operation.h"
#include "engine/streams/Subject.h"

namespace Orvel::Plugins {

// Publishes the addresses with which a platform's own code says that the application was opened.
// The game's deep links do not come this way, but through Application::OnLink.
class URLScheme : public Component {
public:
    // Sets the receiver up at first use.
    static Stream<std::string> OnOpen();

    // Throws std::invalid_argument for a text that does not begin with a scheme.
    void URLSchemeReceiver(const std::string& uri);

private:
    Operation _receive{this, "URLSchemeReceiver", [this](const std::string& uri) { URLSchemeReceiver(uri); }};
    Subject<std::string> _opened;
};

} // namespace Orvel::Plugins
