#include "server/GameServer.h"

#include "core/Strings.h"
#include "server/rooms/Rooms.h"
#include "server/store/Migrations.h"
#include "shared/Config.h"

namespace Server {

GameServer::GameServer(ServerSettings settings, Routes routes)
    : _settings(std::move(settings)),
      _routes(std::move(routes)),
      _cipher(Orvel::Config::Instance().NetworkCipher()),
      _store(_settings.DatabaseFile),
      _resources(_settings.Resources),
      _rooms(std::make_unique<Rooms>())
{
    _store.CheckIntegrity();
    MigrateTables(_store, _routes);
    // Gives old accounts the account parts that they lack. Some of these parts read the master tables, which do not
    // exist before the first revision.
    if (_resources.Revision() != 0)
        CompleteOldAccounts(*this);
}

GameServer::~GameServer() = default;

std::string GameServer::RunCommand(const std::string& line)
{
    std::vector<std::string> words = Split(Trim(line), ' ');
    std::erase(words, "");
    const auto command = _routes.Commands.find(words.empty() ? "help" : words.front());
    if (command == _routes.Commands.end())
        throw std::invalid_argument(
            fmt::format("There is no command \"{}\"; \"help\" lists all commands", words.front()));
    if (!words.empty())
        words.erase(words.begin());

    try {
        Call call(*this);
        std::string answer = command->second.Handle(call, words);
        call.Commit();
        return answer;
    } catch (const std::invalid_argument&) {
        throw std::invalid_argument("Usage: " + command->second.Usage);
    }
}

std::optional<std::string> GameServer::MakePage(const std::string& path,
                                                const std::map<std::string, std::string>& parameters)
{
    const auto page = _routes.Pages.find(path);
    if (page == _routes.Pages.end())
        return std::nullopt;
    Call call(*this);
    std::string html = page->second(call, parameters);
    call.Commit();
    return html;
}

} // namespace Server
