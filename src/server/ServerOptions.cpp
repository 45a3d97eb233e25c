#include "server/ServerOptions.h"

#include "core/Installation.h"
#include "shared/resources/PublishedRevision.h"

#include <fmt/ranges.h>

namespace Server {

namespace {

constexpr const char* Usage = R"(yeli-server [OPTION]...
  --data DIR         the data folder; by default data/ in the working tree
  --resources DIR    the packed revisions; by default those that ./play has packed
  --port N           the port for calls; by default the system chooses
  --file-port N      the port for downloads
  --developer        clients may set the date and use the debug service
  --attached         ends when its standard input is closed
  --tell COMMAND...  gives a command to the server that runs in the data folder; try "help")";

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
            options.CallPort = std::stoi(arguments[next++]);
        else if (option == "--file-port" && hasValue)
            options.FilePort = std::stoi(arguments[next++]);
        else if (option == "--developer")
            options.Developer = true;
        else if (option == "--attached")
            options.Attached = true;
        else if (option == "--tell" && hasValue)
            options.Command = fmt::to_string(fmt::join(arguments.subspan(std::exchange(next, arguments.size())), " "));
        else
            throw std::invalid_argument(Usage);
    }
    return options;
}

std::filesystem::path PrivateFolderIn(const std::filesystem::path& dataFolder)
{
    return dataFolder / "server";
}

} // namespace Server
