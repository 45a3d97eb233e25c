#include "server/players/PresentBox.h"

#include "server/calls/Routes.h"

namespace Server {

namespace {

constexpr const char* SurplusMessage = "道具已達持有上限，先放在這裡。";

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS presents (id INTEGER PRIMARY KEY AUTOINCREMENT, user INTEGER, "
                  "message TEXT, category INTEGER, reward INTEGER, amount INTEGER, created INTEGER, received INTEGER);"
                  "CREATE INDEX IF NOT EXISTS presents_of_user ON presents (user)");
});

} // namespace

void PresentBox::Put(const Shared::Objects::Reward& reward, std::string_view message, Date due)
{
    _call.Store().Run("INSERT INTO presents (user, message, category, reward, amount, created) "
                      "VALUES (?, ?, ?, ?, ?, ?)",
                      {_call.UserId(), message, reward.Category, reward.Id, reward.Num, due});
}

void PresentBox::PutSurplus(const Shared::Objects::Reward& reward)
{
    Put(reward, SurplusMessage, _call.Now());
}

int PresentBox::UnclaimedCount() const
{
    return *_call.Store().Find<int>(
        "SELECT count(*) FROM presents WHERE user = ? AND received IS NULL AND created <= ?",
        {_call.UserId(), _call.Now()});
}

} // namespace Server
