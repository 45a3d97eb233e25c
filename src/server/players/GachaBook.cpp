#include "server/players/GachaBook.h"

#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/system/GameDay.h"
#include "server/calls/Routes.h"
#include "server/players/ResetPeriod.h"
#include "server/store/ShownRecord.h"
#include "server/system/CorrectedBeginning.h"
#include "shared/Player.h"
#include "shared/objects/MissionTypes.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// Corrects dates in FirstLogins that were stored while the clock was behind. Such a date lies before the account got
// its first card. Without the correction, the gachas that run for a limited time from the first login would end too
// early.
void MendFirstLogins(Call& call)
{
    Date firstCard = Date::Max();
    for (const auto& [id, card] : Player::Data->Inventory.Cards)
        firstCard = std::min(firstCard, card->AcquisitionDate);
    if (firstCard <= call.Now())
        for (auto& [gachaId, firstLogin] : GachaBook::Of(call).FirstLogins)
            firstLogin = std::max(firstLogin, firstCard);
}

// Marks the halfway bonus of gacha 1 as paid for players who got it before HalfwayBonuses was stored. The gauge of this
// gacha has always given its halfway bonus at 30.
void NoteHalfwayBonus(Call& call)
{
    constexpr int Gacha = 1, Halfway = 30;
    GachaBook& book = GachaBook::Of(call);
    if (const int* count = book.BonusCounts.Find(Gacha); count && *count >= Halfway)
        book.HalfwayBonuses.insert(Gacha);
}

const ShownRecord<GachaBook> shownBook([](GachaBook& book, TableFilter& filter) {
    for (auto& [gachaId, effects] : book.RouletteIds)
        filter.Keep<GachaRouletteMaster>(effects);
    for (auto& [gachaId, audition] : book.Auditions)
        for (std::vector<int>& cardIds : audition.Candidates)
            filter.Keep<CardMaster>(cardIds);
});

const Service service([](Routes& routes) {
    routes.AccountPart("bonuses on the way are noted", NoteHalfwayBonus);
    routes.AccountPart("draws for newcomers begin with the account", MendFirstLogins);
});

// Whether the player's draws in the gacha still count towards its limits. In most gachas, they only count during the
// turn in which they were made. `latest` is the date of the last draw or, in an audition, the date when the player last
// kept a set of cards. Step gachas have a rule of their own, see BeginsAnew().
bool IsOfThisTurn(const GachaMaster* gacha, Date latest)
{
    return gacha->Type == GachaType::StepUp || latest == Date() || gacha->IsValidTerm(latest);
}

} // namespace

const RecordTable<GachaBook::Tally>& GachaBook::Tally::Describe()
{
    static const RecordTable<Tally> table{"Tally", {0, "Count", &Tally::Count}, {1, "Latest", &Tally::Latest}};
    return table;
}

const RecordTable<GachaBook::Audition>& GachaBook::Audition::Describe()
{
    static const RecordTable<Audition> table{
        "Audition",
        {0, "KeptCount", &Audition::KeptCount},
        {1, "Candidates", &Audition::Candidates},
        {2, "Latest", &Audition::Latest},
    };
    return table;
}

const RecordTable<GachaBook>& GachaBook::Describe()
{
    static const RecordTable<GachaBook> table{
        "GachaBook",
        {0, "Draws", &GachaBook::Draws},
        {1, "BonusCounts", &GachaBook::BonusCounts},
        {2, "SelectBonusCounts", &GachaBook::SelectBonusCounts},
        {3, "RouletteIds", &GachaBook::RouletteIds},
        {4, "Auditions", &GachaBook::Auditions},
        {5, "FirstLogins", &GachaBook::FirstLogins},
        {6, "DoubtedLogins", &GachaBook::DoubtedLogins},
        {7, "HalfwayBonuses", &GachaBook::HalfwayBonuses},
    };
    return table;
}

GachaBook& GachaBook::Of(Call& call)
{
    return call.Record<GachaBook>();
}

int GachaBook::DrawnCount(const GachaDrawMaster* draw, Date now) const
{
    const Tally* tally = Draws.Find(draw->Id);
    if (!tally || (draw->IsResetLimitEveryday && !GameDayUntil(now).Includes(tally->Latest)))
        return 0;
    return BeginsAnew(draw->Gacha(), now) || !IsOfThisTurn(draw->Gacha(), tally->Latest) ? 0 : tally->Count;
}

int GachaBook::KeptCount(const GachaMaster* gacha) const
{
    const Audition* audition = Auditions.Find(gacha->Id);
    return audition && IsOfThisTurn(gacha, audition->Latest) ? audition->KeptCount : 0;
}

// The steps of a step-up gacha begin anew in the month after the last of them was taken. A player who has not taken all
// steps does not begin anew, because the earlier steps and their roulette effects were paid for.
bool GachaBook::BeginsAnew(const GachaMaster* gacha, Date now) const
{
    if (gacha->Type != GachaType::StepUp)
        return false;
    const RunningPeriod month = PeriodOfLimit(DateSelectCategory::Monthly, 1, {}, now);
    return std::ranges::all_of(gacha->GetDraws(), [&](const GachaDrawMaster* step) {
        const Tally* tally = Draws.Find(step->Id);
        return tally && tally->Count >= step->DrawLimit && !month.Includes(tally->Latest);
    });
}

void GachaBook::Count(const GachaDrawMaster* draw, int times, Date now)
{
    const int count = DrawnCount(draw, now) + times;
    if (BeginsAnew(draw->Gacha(), now))
        for (const GachaDrawMaster* step : draw->Gacha()->GetDraws())
            Draws.erase(step->Id);
    Draws[draw->Id] = {count, now};
}

bool GachaBook::IsUsedUp(const GachaDrawMaster* draw, Date now) const
{
    return draw->DrawLimit > 0 && DrawnCount(draw, now) >= draw->DrawLimit;
}

bool GachaBook::IsReached(const GachaDrawMaster* draw, Date now) const
{
    return draw->Gacha()->Type != GachaType::StepUp
           || std::ranges::all_of(draw->Gacha()->GetDraws(), [&](const GachaDrawMaster* step) {
                  return step->Id >= draw->Id || IsUsedUp(step, now);
              });
}

OrderedMap<int, Date> GachaBook::EndsSinceLogin(Date now)
{
    OrderedMap<int, Date> endDates;
    // Some gachas run for a limited time from the player's first login after the tutorial. So logins during the
    // tutorial do not count, and their dates are deleted.
    if (!TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase)) {
        FirstLogins.clear();
        return endDates;
    }
    for (const GachaMaster* gacha : GachaMaster::GetList()) {
        if (gacha->LoginTriggerMinutes <= 0 || !gacha->IsValidTerm(now))
            continue;
        const TimeSpan length = TimeSpan::FromMinutes(gacha->LoginTriggerMinutes);
        Date& noted = FirstLogins.try_emplace(gacha->Id, now).first->second;
        if (noted < gacha->StartDate)
            noted = now;
        const Date firstLogin = CorrectedBeginning(now, length, noted, DoubtedLogins[gacha->Id]);
        endDates[gacha->Id] = std::min(firstLogin + length, gacha->EndDate);
    }
    return endDates;
}

bool GachaBook::IsRunning(const GachaMaster* gacha, Date now)
{
    const auto endDates = EndsSinceLogin(now);
    const Date* endDate = endDates.Find(gacha->Id);
    if (gacha->IsTutorial() && TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase))
        return false;
    return gacha->IsValidTerm(now) && !(endDate && *endDate < now);
}

bool GachaBook::IsOffered(const GachaMaster* gacha, Date now)
{
    if (!IsRunning(gacha, now))
        return false;
    if (gacha->Type == GachaType::Audition)
        return gacha->StepLoopCount == 0 || KeptCount(gacha) < gacha->StepLoopCount;
    return std::ranges::any_of(gacha->GetDraws(), [&](const GachaDrawMaster* draw) {
        return draw->IsResetLimitEveryday || !IsUsedUp(draw, now);
    });
}

OrderedMap<int, Date> GachaBook::OverrideEndDates(Date now)
{
    OrderedMap<int, Date> endDates = EndsSinceLogin(now);
    for (const GachaMaster* gacha : GachaMaster::GetList())
        if (IsRunning(gacha, now) && !IsOffered(gacha, now))
            // Enters the start date as the end date. It lies in the past, so the client treats the gacha as ended.
            endDates.insert_or_assign(gacha->Id, gacha->StartDate);
    return endDates;
}

int GachaBook::FreeDrawCount(Date now)
{
    return GachaDrawMaster::Where([&](const GachaDrawMaster* draw) {
               return draw->StockAmount == 0 && IsOffered(draw->Gacha(), now) && IsReached(draw, now)
                      && !IsUsedUp(draw, now);
           })
        .size();
}

GachaStatus GachaBook::Status(Date now)
{
    GachaStatus status{
        .BonusCounts = BonusCounts,
        .OverrideEndDate = OverrideEndDates(now),
        .SelectBonusCounts = SelectBonusCounts,
        .RouletteIds = RouletteIds,
    };
    for (const GachaDrawMaster* draw : GachaDrawMaster::GetList()) {
        if (const int count = DrawnCount(draw, now); count > 0)
            status.LimitCounts[draw->Id] = count;
    }
    for (const auto& [gachaId, audition] : Auditions)
        if (const GachaMaster* gacha = GachaMaster::GetOrDefault(gachaId))
            status.AuditionCounts[gachaId] = {KeptCount(gacha), static_cast<int>(audition.Candidates.size())};
    return status;
}

} // namespace Server
