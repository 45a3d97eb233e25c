#pragma once

namespace Server {

class Call;
class Database;
class GameServer;
class Routes;

// Makes the tables and runs the migrations that this database has not seen. Its version is the list of their names:
// one that has seen a migration which this server does not know is newer than the server, and is refused.
void MigrateTables(Database& store, const Routes& routes);

// Gives the caller the account parts that they have not had.
void CompleteAccount(Call& call);

// The same for everybody who lacks one.
void CompleteOldAccounts(GameServer& server);

} // namespace Server
