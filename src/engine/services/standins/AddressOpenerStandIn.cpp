#include "engine/services/standins/AddressOpenerStandIn.h"

#include "core/Log.h"
#include "core/ServiceSettings.h"
#include "engine/app/Clock.h"
#include "engine/services/WebAddress.h"

#include <cstring>
#include <spawn.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace Engine {

namespace {

bool IsAllowed(const WebAddress& address)
{
    const std::vector<std::string>& schemes = ServiceSettings::Instance().AddressSchemes;
    return address.IsWebPage() || std::ranges::find(schemes, address.Scheme) != schemes.end();
}

bool Launch(std::string command, std::string argument)
{
    // The browser outlives the game, and must not keep its sockets and files open.
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);
    const std::array<char*, 3> arguments{command.data(), argument.data(), nullptr};
    pid_t process = 0;
    const int error = posix_spawnp(&process, command.c_str(), &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);

    if (error != 0) {
        LOG_ERROR("An address cannot be opened with {}: {}", command, std::strerror(error));
        return false;
    }
    std::thread([process] { waitpid(process, nullptr, 0); }).detach();
    return true;
}

} // namespace

AddressOpener& AddressOpener::Get()
{
    return AddressOpenerStandIn::Instance();
}

bool AddressOpenerStandIn::Open(std::string_view address)
{
    // What has a scheme begins with a letter, so the command cannot take it for an option.
    const std::optional<WebAddress> parsed = WebAddress::Parse(address);
    if (!parsed || !IsAllowed(*parsed)) {
        LOG_ERROR("Refused to open {}", parsed ? "an address of the scheme " + parsed->Scheme : "what is no address");
        Note("Refused");
        return false;
    }

    Note("Open " + parsed->WithoutSecrets());
    OnOpened.Invoke(std::string(address));
    return Clock::IsStepped() || Launch(ServiceSettings::Instance().AddressCommand, std::string(address));
}

} // namespace Engine
