#include "server/transfer/SignInLinks.h"

#include "server/calls/Routes.h"
#include "server/transfer/PendingTransfers.h"

namespace Server {

namespace {

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS sign_in_links (user INTEGER, service INTEGER, identifier TEXT, "
                  "PRIMARY KEY (user, service), UNIQUE (service, identifier))");
});

} // namespace

OrderedMap<SignInLinks::TransferType, std::string> SignInLinks::Of(std::int64_t userId) const
{
    OrderedMap<TransferType, std::string> links;
    for (const auto& [type, identifier] : _call.Store().Select<TransferType, std::string>(
             "SELECT service, identifier FROM sign_in_links WHERE user = ? ORDER BY service", {userId}))
        links[type] = identifier;
    return links;
}

std::optional<std::int64_t> SignInLinks::FindUser(TransferType type, const std::string& identifier) const
{
    return _call.Store().Find<std::int64_t>("SELECT user FROM sign_in_links WHERE service = ? AND identifier = ?",
                                            {type, identifier});
}

void SignInLinks::Link(std::int64_t userId, TransferType type, const std::string& identifier)
{
    if (const auto formerUser = FindUser(type, identifier))
        Unlink(*formerUser, type);
    Unlink(userId, type);
    _call.Store().Run("INSERT INTO sign_in_links VALUES (?, ?, ?)", {userId, type, identifier});
}

bool SignInLinks::Unlink(std::int64_t userId, TransferType type)
{
    if (_call.Store().Run("DELETE FROM sign_in_links WHERE user = ? AND service = ?", {userId, type}) == 0)
        return false;
    PendingTransfers(_call).EndAllOf(userId);
    return true;
}

} // namespace Server
