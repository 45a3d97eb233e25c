#pragma once

#include "engine/services/Device.h"
#include "engine/services/standins/StandIn.h"

namespace Engine {

// Stands in for a phone. Its identifiers are random. They are made once, and then kept in the data folder.
class DeviceStandIn : public Device, public StandIn<DeviceStandIn> {
public:
    std::string Id() override;
    std::string Model() override;
    std::string AdvertisingId() override;
    std::string OS() override;
    std::string OSVersion() override;

    // Returns the identifier that is stored under this name, or makes one at the first call. Other stand-ins also keep
    // their identifiers here.
    static std::string KeptIdentifier(std::string_view name);
};

} // namespace Engine
