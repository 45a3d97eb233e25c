#include "engine/services/standins/DeviceStandIn.h"

#include "core/Files.h"
#include "core/Places.h"
#include "core/ServiceSettings.h"

namespace Engine {

Device& Device::Get()
{
    return DeviceStandIn::Instance();
}

std::string DeviceStandIn::Id()
{
    Note("Id");
    return KeptIdentifier("id");
}

std::string DeviceStandIn::Model()
{
    Note("Model");
    return ServiceSettings::Instance().DeviceModel;
}

std::string DeviceStandIn::AdvertisingId()
{
    Note("AdvertisingId");
    return KeptIdentifier("advertising-id");
}

std::string DeviceStandIn::OS()
{
    Note("OS");
    return "Android";
}

std::string DeviceStandIn::OSVersion()
{
    Note("OSVersion");
    return ServiceSettings::Instance().OSVersion;
}

// The identifiers are stored neither in the preferences nor in the persistent folder, because the game may clear both,
// while the device stays the same.
std::string DeviceStandIn::KeptIdentifier(std::string_view name)
{
    const std::filesystem::path file = Places::Data() / "device" / name;
    std::string identifier = ReadTextFile(file, IfMissing::Silent).value_or("");
    if (identifier.empty()) {
        identifier = NewIdentifier();
        WriteTextFile(file, identifier, FileAccess::OwnerOnly);
    }
    return identifier;
}

} // namespace Engine
