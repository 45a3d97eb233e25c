#include "server/store/Migrations.h"

#include "server/GameServer.h"
#include "server/calls/RememberedReplies.h"
#include "server/calls/Sessions.h"

namespace Server {

void MigrateTables(Database& store, const Routes& routes)
{
    Transaction transaction(store);
    store.RunScript("CREATE TABLE IF NOT EXISTS migrations (name TEXT PRIMARY KEY);"
                    "CREATE TABLE IF NOT EXISTS account_parts (user INTEGER, name TEXT, PRIMARY KEY (user, name))");
    for (const auto& [name] : store.Select<std::string>("SELECT name FROM migrations"))
        if (!routes.Migrations.contains(name))
            throw std::runtime_error(fmt::format("The database was used by a newer server, which has added \"{}\". "
                                                 "Update this working tree with \"git pull\", and build again",
                                                 name));

    Sessions::MakeTable(store);
    RememberedReplies::MakeTable(store);
    StoredRecords::MakeTable(store);
    for (const Sql script : routes.TableScripts)
        store.RunScript(script);

    for (const auto& [name, script] : routes.Migrations)
        if (store.Run("INSERT OR IGNORE INTO migrations VALUES (?)", {name}) > 0)
            store.RunScript(script);
    transaction.Commit();
}

void CompleteAccount(Call& call)
{
    for (const auto& [name, give] : call.Server().Handlers().AccountParts)
        if (call.Store().Run("INSERT OR IGNORE INTO account_parts VALUES (?, ?)", {call.UserId(), name}) > 0)
            give(call);
}

void CompleteOldAccounts(GameServer& server)
{
    for (const auto& [name, give] : server.Handlers().AccountParts) {
        for (const auto& [userId] : server.Store().Select<std::int64_t>(
                 "SELECT user FROM accounts EXCEPT SELECT user FROM account_parts WHERE name = ?", {name})) {
            Call call(server);
            call.ActAs(userId);
            CompleteAccount(call);
            call.Commit();
        }
    }
}

} // namespace Server
