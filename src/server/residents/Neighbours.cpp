#include "server/residents/Neighbours.h"

#include "core/Random.h"
#include "core/RecordTable.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"
#include "server/lives/GuestBook.h"
#include "shared/Player.h"

namespace Server {

using namespace Shared::Objects;

namespace {

struct Neighbourhood {
    Date HeardUntil;

    static const RecordTable<Neighbourhood>& Describe()
    {
        static const RecordTable<Neighbourhood> table{"Neighbourhood", {0, "HeardUntil", &Neighbourhood::HeardUntil}};
        return table;
    }
};

void SignGuestBook(Call& call, std::int64_t evening, Date at)
{
    GuestBook(call).LetNeighbourSign(evening, at);
}

void StayHome(Call&, std::int64_t, Date) {}

Random RandomOf(Call& call, std::int64_t time)
{
    return Random(static_cast<std::uint64_t>(call.UserId()) << 32 ^ static_cast<std::uint64_t>(time));
}

// Every other evening is quiet. The others bring the same errands in each fortnight, in another order.
void LetSomebodyCall(Call& call, std::int64_t day, Date at)
{
    std::array errands{SignGuestBook, SignGuestBook, SignGuestBook, StayHome, StayHome, StayHome, StayHome};
    const auto count = static_cast<std::int64_t>(errands.size());
    const std::int64_t evening = day / 2;
    RandomOf(call, evening / count).Shuffle(errands);
    if (day % 2 == 0)
        errands.at(evening % count)(call, evening, at);
}

} // namespace

void HearFromNeighbours(Call& call)
{
    if (!TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase))
        return;
    constexpr int MostDays = 7;
    const Date now = call.Now();
    const Date today = StartOfGameDay(now);

    // The first evening belongs to the player alone. Nor does a clock that once ran ahead keep anybody away for longer.
    Date& heardUntil = call.Record<Neighbourhood>().HeardUntil;
    if (heardUntil == Date() || heardUntil > today.AddDays(1))
        heardUntil = today.AddDays(1);
    for (Date day = today.AddDays(-MostDays); day <= today; day = day.AddDays(1)) {
        // While the ward is above the water.
        const Date at = day.AddHours(RandomOf(call, day.Ticks()).Float(13, 21));
        if (heardUntil < at && at <= now) {
            LetSomebodyCall(call, day.Ticks() / TimeSpan::TicksPerDay, at);
            heardUntil = at;
        }
    }
}

} // namespace Server
