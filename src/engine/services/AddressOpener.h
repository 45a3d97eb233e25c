#pragma once

#include <string_view>

namespace Engine {

// Opens an address in the browser, or in whatever program the system uses for it.
class AddressOpener {
public:
    static AddressOpener& Get();
    virtual ~AddressOpener() = default;

    // Returns false when the address was not opened. Addresses may come from anywhere: if the scheme is neither http
    // nor https nor listed in the settings, the address is refused, and an error is logged.
    virtual bool Open(std::string_view address) = 0;
    // Opens only http and https addresses. Use this for addresses that a server has sent: a server must not be able to
    // start any other kind of program.
    bool OpenWebPage(std::string_view address);
};

} // namespace Engine
