#include "server/ServerOptions.h"

#include "core/Installation.h"
#include "core/Strings.h"
#include "shared/resources/PublishedRevision.h"

#include <fmt/ranges.h>

namespace Server {

namespace {

constexpr const char* Usage = R"(yeli-server [OPTION...]
  --data DIR         the data folder; by default data/ in the working tree
  --resources DIR    the folder of the packed content; by default that of ./play
  --port N           the port for calls; by default any free port
  --file-port N      the port for downloads; by default any free port
  --developer        clients may set the date and use the debug service
  --attached         exits when its standard input is closed
  --tell COMMAND...  sends a console command to the server that is running with this data folder, and exits.
                     "--tell help" lists all commands)";

int ParsePort(const std::string& text)
{
    constexpr int HighestPort = 65535;
    if (const std::optional<int> port = ParseInt(text); port >= 0 && port <= HighestPort)
        return *port;
    throw std::invalid_argument(fmt::format("'{}' is not a port number", text));
}

} // namespace

ServerOptions ServerOptions::Parse(std::span<const std::string> arguments)
{
    ServerOptions options{.DataFolder = ContentFolder().parent_path() / "data",
                          .Resources = Orvel::AssetManagement::PublishedRevision::PlayFolder()};
    for (std::size_t next = 0; next < arguments.size();) {
        const std::string& option = arguments[next++];
        const bool hasValue = next < arguments.size();
        if (option == "--data" && hasValue)
            options.DataFolder = arguments[next++];
        else if (option == "--resources" && hasValue)
            options.Resources = arguments[next++];
        else if (option == "--port" && hasValue)
            options.CallPort = ParsePort(arguments[next++]);
        else if (option == "--file-port" && hasValue)
            options.FilePort = ParsePort(arguments[next++]);
        else if (option == "--developer")
            options.Developer = true;
        else if (option == "--attached")
            options.Attached = true;
        else if (option == "--tell" && hasValue)
            options.Command = fmt::to_string(fmt::join(arguments.subspan(std::exchange(next, arguments.size())), " "));
        else if (option == "--help")
            throw std::invalid_argument(Usage);
        else
            throw std::invalid_argument(fmt::format("unknown option or missing value: '{}'\n{}", option, Usage));
    }
    return options;
}

std::filesystem::path PrivateFolderIn(const std::filesystem::path& dataFolder)
{
    return dataFolder / "server";
}

} // namespace Server
