#pragma once

#include "engine/services/Device.h"
#include "engine/services/standins/StandIn.h"

namespace Engine {

// A telephone whose identifiers are drawn once and kept in the data folder.
class DeviceStandIn : public Device, public StandIn<DeviceStandIn> {
public:
    std::string Id() override;
    std::string Model() override;
    std::string AdvertisingId() override;
    std::string OS() override;
    std::string OSVersion() override;

    // The identifier that this device keeps under that name; other stand-ins have theirs here too.
    static std::string KeptIdentifier(std::string_view name);
};

} // namespace Engine
