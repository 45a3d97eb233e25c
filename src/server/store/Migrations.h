#pragma once

namespace Server {

class Call;
class Database;
class GameServer;
class Routes;

// Creates the tables, and runs the migrations that this database has not had yet. The database stores the names of its
// migrations. If this server does not know one of them, the database was used by a newer server, and this function
// throws.
void MigrateTables(Database& store, const Routes& routes);

// Gives the caller the account parts that they have not had yet. See Routes::AccountPart.
void CompleteAccount(Call& call);

// Calls CompleteAccount() for every user who lacks an account part.
void CompleteOldAccounts(GameServer& server);

} // namespace Server
