#include "features/gacha/detail/GachaRatePanel.h"

#include "core/Format.h"
#include "engine/layout/CloneShown.h"
#include "master/cards/CardMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/logic/GachaRates.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/text/LoopText.h"

#include <cmath>

using Chance = Shared::Logic::GachaRates::Chance;

REGISTER_COMPONENT(GachaMemberCell);
REGISTER_COMPONENT(GachaRatePanel);

namespace {

float SumOf(const std::vector<Chance>& chances)
{
    float sum = 0;
    for (const Chance& chance : chances)
        sum += chance.Value;
    return sum;
}

float RoundRate(float value, float total, int digits)
{
    const double scale = std::pow(10, digits);
    return static_cast<float>(std::round(static_cast<double>(value / total * 100) * scale) / scale);
}

template <class KeyOf> auto GroupBy(const std::vector<Chance>& chances, KeyOf keyOf)
{
    std::map<int, std::vector<Chance>, std::greater<>> groups;
    for (const Chance& chance : chances)
        groups[std::invoke(keyOf, *chance.Card->Rarity())].push_back(chance);
    return groups;
}

std::string RaritiesOf(const std::vector<Chance>& chances)
{
    std::map<int, std::string> texts;
    for (const Chance& chance : chances)
        texts.try_emplace(chance.Card->RarityPrimaryKey, chance.Card->Rarity()->Text());
    std::string joined;
    for (const auto& [id, text] : texts)
        joined += (joined.empty() ? "" : "+") + text;
    return joined;
}

Date NewestOf(const std::vector<Chance>& chances)
{
    return std::ranges::max(chances, {}, [](const Chance& chance) { return chance.Card->StartDate; }).Card->StartDate;
}

} // namespace

void GachaMemberCell::UpdateData(const CardMaster* card, std::string_view rate)
{
    _attributeIcon->Show(card->AttributePrimaryKey);
    _title->Run("[" + card->CardName + "]");
    _name->SetText(card->Character()->FullName);
    _rate->SetText(rate);
}

void GachaRatePanel::ShowOnce(std::string_view description, const Shared::Logic::GachaRates& rates)
{
    if (std::exchange(_isShown, true))
        return;
    _description->SetText(description);
    const std::vector<Chance> chances = rates.Chances();
    const float total = SumOf(chances);

    std::string headers;
    std::string percentages;
    for (const auto& [id, group] : GroupBy(chances, &RarityMaster::GachaTableId)) {
        const std::string_view lineEnd = headers.empty() ? "" : "\n";
        headers += std::string(lineEnd) + RaritiesOf(group);
        percentages += std::string(lineEnd) + Format("{0}%", RoundRate(SumOf(group), total, 1));
    }
    _rateHeaderText->SetText(headers);
    _rateText->SetText(percentages);

    std::vector<std::vector<Chance>> groups;
    for (auto& [id, group] : GroupBy(chances, &RarityMaster::Id))
        groups.push_back(std::move(group));
    std::ranges::stable_sort(groups, std::greater(), [](const std::vector<Chance>& group) {
        return std::pair(group.front().Card->Rarity()->GachaTableId(), NewestOf(group));
    });
    for (const auto& group : groups) {
        const auto header = CloneShown(_memberHeaderBase);
        header->SetText(group.front().Card->Rarity()->Text() + GetText(CommonTextType::Members));
        const Ref<Node> list = CloneShown(_memberPanelBase);
        for (const auto& [card, value] : group) {
            const auto cell = CloneShown(_memberCellBase, list);
            cell->UpdateData(card, Format("{0:0.000}%", RoundRate(value, total, 3)));
        }
    }
}
