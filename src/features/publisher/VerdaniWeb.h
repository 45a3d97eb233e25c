#pragma once

#include "features/publisher/VerdaniSystem.h"

namespace Verdani {

// Writes and signs the addresses of the publisher's platform.
class VerdaniWeb {
public:
    using Data = VerdaniSystem::VerdaniData;

    // Of the member page.
    static std::string getHtmlUrl(const Data& data);
    // Opens the billing page in the browser.
    static void billing(const Data& data);
    static std::string traceUrl(Data data, std::string advertisingId);

    // Empty when this machine's name has no IPv4 address.
    static std::string GetLocalIPAddress();
};

} // namespace Verdani
