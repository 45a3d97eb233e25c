#include "server/missions/DeedTally.h"

#include "core/RecordTable.h"

namespace Server {

namespace {

constexpr int Endless = std::numeric_limits<int>::max();

} // namespace

const RecordTable<DeedTally>& DeedTally::Describe()
{
    static const RecordTable<DeedTally> table{"DeedTally", {0, "Amounts", &DeedTally::Amounts}};
    return table;
}

void DeedTally::Add(const Deed& deed)
{
    if (deed.Amount <= 0)
        return;
    int& amount = Amounts[{deed.Kind, deed.Subject, deed.Difficulty, deed.Event}];
    amount = deed.Advance(amount, Endless);
}

int DeedTally::ValueOf(int conditionId, const std::vector<int>& conditionValues, EventType event) const
{
    int value = 0;
    for (const auto& [kind, amount] : Amounts) {
        const Deed deed{.Kind = std::get<0>(kind),
                        .Amount = amount,
                        .Subject = std::get<1>(kind),
                        .Difficulty = std::get<2>(kind),
                        .Event = std::get<3>(kind)};
        if ((event == EventType::None || event == deed.Event) && deed.Fits(conditionId, conditionValues))
            value = deed.Advance(value, Endless);
    }
    return value;
}

} // namespace Server
