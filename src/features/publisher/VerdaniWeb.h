#pragma once

#include "features/publisher/VerdaniSystem.h"

namespace Verdani {

// Builds and signs the addresses of the publisher's platform.
class VerdaniWeb {
public:
    using Data = VerdaniSystem::VerdaniData;

    // Returns the address of the page for members of the publisher's platform.
    static std::string getHtmlUrl(const Data& data);
    // Opens the billing page in the browser.
    static void billing(const Data& data);
    static std::string traceUrl(Data data, std::string advertisingId);

    // Returns the IPv4 address of this machine's host name. Empty when there is none.
    static std::string GetLocalIPAddress();
};

} // namespace Verdani
