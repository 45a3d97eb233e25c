#include "shared/logic/GachaRates.h"

namespace Shared::Logic {

namespace {

template <class Entry>
const Entry& Pick(Random& random, const std::vector<Entry>& entries, std::int64_t Entry::* weight)
{
    std::int64_t sum = 0;
    for (const Entry& entry : entries)
        sum += entry.*weight;
    if (sum <= 0)
        throw std::runtime_error("A gacha has nothing to draw from");

    std::int64_t rest = random.Long(0, sum);
    auto entry = entries.begin();
    for (; rest >= (*entry).*weight; ++entry)
        rest -= (*entry).*weight;
    return *entry;
}

} // namespace

GachaRates GachaRates::OfTable(const GachaMaster& gacha, std::size_t index, const Roulettes& won)
{
    const auto tables = gacha.TableRates();
    const bool isLast = index + 1 == tables.size();
    return {gacha, *tables.at(index), gacha.TableIds, isLast ? won : Roulettes()};
}

GachaRates GachaRates::OfBonus(const GachaMaster& gacha, const GachaBonusMaster& bonus)
{
    return {gacha, *bonus.TableRate(), bonus.TableIds, {}};
}

// Leaves out slots without cards, so that they are never drawn, whatever their rate is.
GachaRates::GachaRates(const GachaMaster& gacha, const GachaTableRateMaster& table, const std::vector<int>& tableIds,
                       const Roulettes& won)
{
    const auto rates = table.GetModifiedRates(won);
    for (std::size_t index = 0; index < rates.size(); ++index) {
        Slot slot{.Rate = rates[index]};
        if (slot.Rate <= 0)
            continue;
        const auto multiplier = GachaMaster::GetPickUpMultiplier(won, static_cast<int>(index));
        slot.Cards = gacha.GetTable(tableIds.at(index), table.RarityIds.at(index), multiplier);
        for (const auto& entry : slot.Cards)
            slot.Weight += entry.Weight;
        if (slot.Weight > 0)
            _slots.push_back(std::move(slot));
    }
}

std::vector<GachaRates::Chance> GachaRates::Chances() const
{
    std::vector<Chance> chances;
    for (const Slot& slot : _slots) {
        for (const auto& [card, weight] : slot.Cards) {
            if (weight > 0)
                chances.push_back({card, static_cast<float>(slot.Rate * weight) / static_cast<float>(slot.Weight)});
        }
    }
    std::ranges::stable_sort(chances, std::greater(), &Chance::Value);
    return chances;
}

const CardMaster* GachaRates::Draw(Random& random) const
{
    const Slot& slot = Pick(random, _slots, &Slot::Rate);
    return Pick(random, slot.Cards, &GachaMaster::WeightedCard::Weight).Card;
}

} // namespace Shared::Logic
