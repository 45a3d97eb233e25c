#include "engine/services/standins/AddressOpenerStandIn.h"

#include "core/Log.h"
#include "core/ServiceSettings.h"
#include "engine/app/Clock.h"
#include "engine/services/Clipboard.h"
#include "engine/services/Toast.h"
#include "engine/services/WebAddress.h"
#include "engine/tasks/Waits.h"

#include <cstring>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

namespace Engine {

namespace {

bool IsAllowed(const WebAddress& address)
{
    const std::vector<std::string>& schemes = ServiceSettings::Instance().AddressSchemes;
    return address.IsWebPage() || std::ranges::find(schemes, address.Scheme) != schemes.end();
}

void ShowInstead(const std::string& address)
{
    Clipboard::Get().SetText(address);
    Toast::Get().Show("無法開啟瀏覽器，已複製網址：" + WebAddress::Parse(address)->WithoutSecrets());
}

Task<> WatchAsync(pid_t process, std::string address)
{
    constexpr float SecondsBetweenLooks = 0.25f;
    int status = 0;
    while (waitpid(process, &status, WNOHANG) == 0)
        co_await Delay(SecondsBetweenLooks, TimeBase::Real);
    if (status != 0)
        ShowInstead(address);
}

bool Launch(std::string command, std::string argument)
{
    // The browser may run longer than the game, and must not keep the game's sockets and files open.
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);
    const std::array<char*, 3> arguments{command.data(), argument.data(), nullptr};
    pid_t process = 0;
    const int error = posix_spawnp(&process, command.c_str(), &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);

    if (error != 0) {
        LOG_ERROR("The program {} cannot be started to open a web page: {}", command, std::strerror(error));
        ShowInstead(argument);
        return false;
    }
    WatchAsync(process, argument).Forget();
    return true;
}

} // namespace

AddressOpener& AddressOpener::Get()
{
    return AddressOpenerStandIn::Instance();
}

bool AddressOpener::OpenWebPage(std::string_view address)
{
    if (const std::optional<WebAddress> parsed = WebAddress::Parse(address); parsed && parsed->IsWebPage())
        return Open(address);
    LOG_WARNING("An address was not opened, because it is not a web page");
    return false;
}

bool AddressOpenerStandIn::Open(std::string_view address)
{
    // The address becomes an argument of the program that opens it. It begins with the letters of its scheme, so the
    // program cannot take it for an option such as "--help".
    const std::optional<WebAddress> parsed = WebAddress::Parse(address);
    if (!parsed || !IsAllowed(*parsed)) {
        LOG_ERROR("Not opened: {}",
                  parsed ? "an address with the scheme " + parsed->Scheme : "a text that is not an address");
        Note("Refused");
        return false;
    }

    Note("Open " + parsed->WithoutSecrets());
    OnOpened.Invoke(std::string(address));
    if (parsed->IsPlaceholder()) {
        Toast::Get().Show("這裡沒有這個網頁。請直接找架設伺服器的人。");
        return false;
    }
    return Clock::IsStepped() || Launch(ServiceSettings::Instance().AddressCommand, std::string(address));
}

} // namespace Engine
