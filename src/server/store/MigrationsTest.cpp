#include "core/Files.h"
#include "server/calls/UnaryCalls.h"
#include "server/players/Ledger.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/ILoginService.h"
#include "shared/resources/PublishedRevision.h"

namespace Server {
namespace {

using namespace Shared::Services;

class MigrationsTest : public testing::Test {
protected:
    static constexpr int Welcome = 906;

    void Start(Routes routes)
    {
        _server.reset();
        _server.emplace(ServerSettings{.DatabaseFile = _folder.Path() / "game.sqlite",
                                       .Resources = Orvel::AssetManagement::PublishedRevision::TestFolder()},
                        std::move(routes));
    }

    void CreateAccount()
    {
        TestDevice device(
            "phone", [&](const CallHead& head, const Bytes& body) { return AnswerUnaryCall(*_server, head, body); });
        device.Call(ILoginService::CreateUserAndLoginAsync, {}, "");
    }

    static Routes NextVersion()
    {
        Routes routes = Service::RoutesOfAll();
        routes.Migration("2030-01-02 fill moods", "UPDATE accounts SET mood = mood + 1");
        routes.Migration("2030-01-01 add moods", "ALTER TABLE accounts ADD COLUMN mood INTEGER DEFAULT 0");
        routes.AccountPart("welcome", [](Call& call) { Ledger(call).GrantStock(Welcome, 1); });
        return routes;
    }

    std::optional<int> MoodOfFirst() { return _server->Store().Find<int>("SELECT mood FROM accounts WHERE user = 1"); }

    TemporaryFolder _folder;
    std::optional<GameServer> _server;
};

TEST_F(MigrationsTest, AnOldDatabaseReceivesEachMigrationOnce)
{
    Routes first = Service::RoutesOfAll();
    first.Migrations.clear();
    Start(first);
    CreateAccount();
    _server->Store().RunScript("DROP TABLE migrations; DROP TABLE account_parts");

    Start(NextVersion());
    CreateAccount();
    Start(NextVersion());
    EXPECT_EQ(MoodOfFirst(), 1);
    for (const int userId : {1, 2})
        EXPECT_EQ(StoredRecords(_server->Store()).Get<UserResponse>(userId)->Inventory.Stocks[Welcome], 1);

    EXPECT_THAT([&] { Start(Service::RoutesOfAll()); },
                testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("used by a newer server")));
}

TEST_F(MigrationsTest, AFailedMigrationLeavesTheDatabaseUnchanged)
{
    Start(Service::RoutesOfAll());
    CreateAccount();
    Routes faulty = NextVersion();
    faulty.Migration("2030-01-03 misspelt", "UPDATE acounts SET mood = 0");
    EXPECT_THROW(Start(faulty), std::runtime_error);

    Start(NextVersion());
    EXPECT_EQ(MoodOfFirst(), 1);
}

} // namespace
} // namespace Server
