#pragma once

#include <string_view>

namespace Engine {

// Hands an address to the browser, or to whatever else the system has for it.
class AddressOpener {
public:
    static AddressOpener& Get();
    virtual ~AddressOpener() = default;

    // Takes addresses from anywhere: all but http, https and the schemes of the settings are refused, with false
    // and an error in the log.
    virtual bool Open(std::string_view address) = 0;
    // For what a server has sent, which has no business starting any other kind of program: only http and https.
    bool OpenWebPage(std::string_view address);
};

} // namespace Engine
