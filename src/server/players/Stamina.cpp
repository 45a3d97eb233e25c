#include "server/players/Stamina.h"

#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "master/items/StockMaster.h"
#include "master/live/VoltageRecoverMaster.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"
#include "server/players/Ledger.h"
#include "server/progress/Progress.h"
#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"
#include "shared/helpers/DateTimeHelper.h"

namespace Server {

using Shared::Objects::Voltage;
using Shared::Services::ApiStatusCode;

namespace {

struct DiamondRecoveries {
    Date Day;
    int Count = 0;

    static const RecordTable<DiamondRecoveries>& Describe()
    {
        static const RecordTable<DiamondRecoveries> table{
            "DiamondRecoveries",
            {0, "Day", &DiamondRecoveries::Day},
            {1, "Count", &DiamondRecoveries::Count},
        };
        return table;
    }
};

void Change(int difference)
{
    Player::Data->Voltage = StaminaAfter(difference);
}

int Room()
{
    const int most = CommonValueTypeExtensions::GetValue(CommonValueType::VoltageMaxAllowCount);
    return std::max(0, most - Player::Data->Voltage.GetCurrentValue());
}

void Recover(std::int64_t amount)
{
    Require(amount <= Room(), ApiStatusCode::LimitExceed);
    Change(static_cast<int>(amount));
}

} // namespace

Voltage StaminaAfter(int difference)
{
    const Voltage& voltage = Player::Data->Voltage;
    const Date now = DateTimeHelper::Now();
    const int current = voltage.GetCurrentValue();
    const int recovered = current - voltage.LastModifiedValue;
    const Date lastPointAt = voltage.LastModifiedDateTime.AddSeconds(recovered * Voltage::RecoverySeconds);
    return {current < Voltage::MaxCount ? std::min(lastPointAt, now) : now, current + difference};
}

void SpendStamina(Call& call, int amount)
{
    Require(amount >= 0, ApiStatusCode::BadRequest);
    Require(amount <= Player::Data->Voltage.GetCurrentValue(), ApiStatusCode::ValueNotEnough);
    Change(-amount);
    if (amount > 0)
        call.Report(Progress::StaminaSpent{amount});
}

int SpendStaminaUpTo(Call& call, int amount)
{
    const int spent = std::min(amount, Player::Data->Voltage.GetCurrentValue());
    SpendStamina(call, spent);
    return spent;
}

void GiveStamina(int amount)
{
    Change(Clamp(amount, 0, Room()));
}

void RecoverStaminaWithItems(Ledger& ledger, const OrderedMap<int, int>& items)
{
    std::int64_t amount = 0;
    for (const auto& [stock, count] : ledger.SpendChosen(items)) {
        Require(stock->Category == StockCategory::VoltageRecovery, ApiStatusCode::BadRequest);
        amount += std::int64_t{stock->RecoveryAmount} * count;
    }
    Recover(amount);
}

void RecoverStaminaWithDiamonds(Call& call, Ledger& ledger, int agreedPrice)
{
    const VoltageRecoverMaster* offer = NextDiamondRecovery(call);
    Require(agreedPrice >= 0, ApiStatusCode::BadRequest);
    Require(agreedPrice == offer->DiamondAmount, ApiStatusCode::TermsNotValid);
    Recover(offer->VoltageRecoverAmount);
    ledger.Spend(StockMaster::FreeDiamondId, offer->DiamondAmount);
    call.Record<DiamondRecoveries>() = {StartOfGameDay(call.Now()), DiamondRecoveriesToday(call) + 1};
}

int DiamondRecoveriesToday(Call& call)
{
    const auto& recoveries = call.Record<DiamondRecoveries>();
    return recoveries.Day == StartOfGameDay(call.Now()) ? recoveries.Count : 0;
}

const VoltageRecoverMaster* NextDiamondRecovery(Call& call)
{
    return VoltageRecoverMaster::GetByCount(DiamondRecoveriesToday(call) + 1);
}

} // namespace Server
