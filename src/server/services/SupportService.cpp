#include "core/RecordTable.h"
#include "master/system/GameDay.h"
#include "server/calls/Routes.h"
#include "server/services/HomeContent.h"
#include "shared/api/ISupportService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

constexpr int RecentDays = 30;

struct Questions {
    static constexpr const char* FileName = "Questions.json";

    std::vector<FAQ> FAQs;

    static const RecordTable<Questions>& Describe()
    {
        static const RecordTable<Questions> table{"Questions", {"FAQs", &Questions::FAQs}};
        return table;
    }
};

SupportData GetSupportData(Call& call)
{
    SupportData data{.FAQs = ServerContent<Questions>().FAQs};
    for (const Notice& notice : NoticeBoard::For(call))
        if (notice.IsTopic)
            data.Topics.push_back(notice);
    for (FAQ& faq : data.FAQs)
        faq.RecentAccessCount +=
            *call.Store().Find<int>("SELECT count(*) FROM question_accesses WHERE question = ? AND day > ?",
                                    {faq.Id, StartOfGameDay(call.Now()).AddDays(-RecentDays)});
    return data;
}

// Counts each player at most once a day for a question. An unknown question is ignored and not refused, because the
// client does not wait for the reply.
void CountFAQAccess(Call& call, int id)
{
    if (call.HasUser() && std::ranges::count(ServerContent<Questions>().FAQs, id, &FAQ::Id) > 0)
        call.Store().Run("INSERT OR IGNORE INTO question_accesses VALUES (?, ?, ?)",
                         {id, StartOfGameDay(call.Now()), call.UserId()});
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS question_accesses (question INTEGER, day INTEGER, user INTEGER, "
                  "PRIMARY KEY (question, day, user))");
    // Both methods can be called without a login, because players who cannot log in need help most.
    routes.On(ISupportService::GetSupportDataAsync, GetSupportData, Access::Anyone);
    routes.On(ISupportService::CountFAQAccessAsync, CountFAQAccess, Access::Anyone);
});

} // namespace

} // namespace Server
