#include "features/gacha/top/GachaTopModel.h"

#include "features/gacha/GachaSaveData.h"
#include "master/gacha/GachaMaster.h"
#include "shared/helpers/Collections.h"

#include <numeric>

using Orvel::Extensions::GetOrDefault;

GachaTopModel::GachaTopModel(Shared::Services::GachaStatus status, bool forceSelectLastCheckedGachaIndex)
    : _status(std::move(status))
{
    GachaSaveData::UpdateEndDate(_status.OverrideEndDate);
    _gachaMasters = GachaSaveData::GetValidGachaMasters();
    std::erase_if(_gachaMasters, [this](const GachaMaster* gacha) {
        return std::ranges::none_of(gacha->GetDraws(), [this](const GachaDrawMaster* draw) {
            return draw->IsResetLimitEveryday || HasDrawsLeft(draw);
        });
    });
    std::ranges::stable_sort(_gachaMasters, {}, &GachaMaster::AscendingSortId);

    SelectedGachaMaster.Subscribe(this, [this] {
        ShowCard.Set(nullptr);
        IsLive2DMode.Set(false);
        if (HasPickupCard())
            ShowCard.Set(PickupCards().front());
    });
    if (!_gachaMasters.empty())
        SelectGacha(IndexToOpen(forceSelectLastCheckedGachaIndex));
}

int GachaTopModel::IndexToOpen(bool forceSelectLastCheckedGachaIndex) const
{
    const GachaSaveData saveData = GachaSaveData::Load();
    const auto isLastChecked = [&](const GachaMaster* gacha) { return gacha->Id == saveData.LastCheckGachaId; };
    const auto isNew = [&](const GachaMaster* gacha) { return !saveData.CheckedGachaIDs.contains(gacha->Id); };
    std::vector<std::function<bool(const GachaMaster*)>> rules{isLastChecked};
    if (!forceSelectLastCheckedGachaIndex)
        rules = {std::bind_front(&GachaTopModel::HasFreeDraw, this),
                 std::bind_front(&GachaTopModel::HasOpenAudition, this), isNew, isLastChecked};

    for (const auto& fits : rules) {
        if (const auto found = std::ranges::find_if(_gachaMasters, fits); found != _gachaMasters.end())
            return static_cast<int>(found - _gachaMasters.begin());
    }
    return 0;
}

int GachaTopModel::SelectedGachaIndex() const
{
    const auto found = std::ranges::find(_gachaMasters, SelectedGachaMaster.Get());
    return found == _gachaMasters.end() ? -1 : static_cast<int>(found - _gachaMasters.begin());
}

void GachaTopModel::SelectGacha(int index)
{
    SelectedGachaMaster.Set(_gachaMasters.at(index));
}

std::vector<const CardMaster*> GachaTopModel::PickupCards() const
{
    std::vector<const CardMaster*> cards;
    if (const GachaMaster* gacha = SelectedGachaMaster.Get()) {
        // A card can be missing from the tables if an update could not be downloaded.
        for (const int id : gacha->PickUpCardsPrimaryKey)
            if (const CardMaster* card = CardMaster::GetOrDefault(id))
                cards.push_back(card);
    }
    return cards;
}

bool GachaTopModel::HasSpecificBG() const
{
    return SelectedGachaMaster.Get() && SelectedGachaMaster.Get()->HasSpecificBg;
}

const CardMaster* GachaTopModel::GetPickupNextCard() const
{
    const auto cards = PickupCards();
    if (cards.empty() || !ShowCard.Get())
        return nullptr;
    const auto shown = std::ranges::find(cards, ShowCard.Get()->Id, &CardMaster::Id);
    return shown == cards.end() || shown + 1 == cards.end() ? cards.front() : *(shown + 1);
}

int GachaTopModel::DrawnCount(const GachaDrawMaster* draw) const
{
    return GetOrDefault(_status.LimitCounts, draw->Id);
}

bool GachaTopModel::HasDrawsLeft(const GachaDrawMaster* draw) const
{
    return draw->DrawLimit == 0 || DrawnCount(draw) < draw->DrawLimit;
}

bool GachaTopModel::HasFreeDraw(const GachaMaster* gacha) const
{
    return gacha->Type != GachaType::Audition
           && std::ranges::any_of(gacha->GetDraws(), [this](const GachaDrawMaster* draw) {
                  return draw->StockPrimaryKey == StockMaster::FreeDiamondId && draw->StockAmount == 0
                         && HasDrawsLeft(draw);
              });
}

bool GachaTopModel::HasOpenAudition(const GachaMaster* gacha) const
{
    if (gacha->Type != GachaType::Audition)
        return false;
    const int auditionCount = AuditionCount(gacha).AuditionCount;
    return std::ranges::any_of(gacha->GetDraws(), [&](const GachaDrawMaster* draw) {
        const bool isFree = draw->StockPrimaryKey == StockMaster::FreeDiamondId && draw->StockAmount == 0;
        const bool isOpen = draw->DrawLimit == 0 || auditionCount < draw->DrawLimit || (isFree && HasDrawsLeft(draw));
        return CanDrawGacha(draw) && isOpen;
    });
}

bool GachaTopModel::CanDrawGacha(const GachaDrawMaster* draw) const
{
    const GachaMaster* gacha = draw->Gacha();
    if (gacha->Type != GachaType::Audition)
        return HasDrawsLeft(draw);
    return gacha->StepLoopCount == 0 || AuditionCount(gacha).LimitCount < gacha->StepLoopCount;
}

bool GachaTopModel::IsEligible(const GachaDrawMaster* draw) const
{
    const GachaMaster* gacha = draw->Gacha();
    switch (gacha->Type) {
    case GachaType::Audition:
        return AuditionCount(gacha).AuditionCount < draw->DrawLimit;
    case GachaType::StepUp:
        return CanDrawGacha(draw) && std::ranges::none_of(gacha->GetDraws(), [&](const GachaDrawMaster* step) {
                   return step->Id < draw->Id && CanDrawGacha(step);
               });
    default:
        return true;
    }
}

std::vector<GachaTopModel::DrawOption> GachaTopModel::DrawOptions() const
{
    const GachaMaster* gacha = SelectedGachaMaster.Get();
    const auto draws = gacha->GetDraws();
    // The draws, grouped by the number of cards and the stock to pay with.
    OrderedMap<std::vector<int>, std::vector<const GachaDrawMaster*>> groups;
    for (const GachaDrawMaster* draw : draws) {
        std::vector<int> key = draw->DrawAmounts;
        key.push_back(draw->StockPrimaryKey);
        auto& group = groups[key];
        if (IsEligible(draw))
            group.push_back(draw);
    }

    int step = 0;
    if (gacha->Type == GachaType::StepUp)
        step = std::accumulate(draws.begin(), draws.end(), 1,
                               [this](int sum, const GachaDrawMaster* draw) { return sum + DrawnCount(draw); });
    else if (gacha->Type == GachaType::Audition)
        step = AuditionCount(gacha).AuditionCount;

    std::vector<DrawOption> options;
    for (const auto& [key, group] : groups) {
        const auto best = std::ranges::min_element(group, {}, [this](const GachaDrawMaster* draw) {
            return std::pair(!CanDrawGacha(draw), draw->StockAmount);
        });
        if (best != group.end())
            options.push_back({*best, DrawnCount(*best), step, CanDrawGacha(*best)});
    }
    return options;
}

Shared::Services::GachaAuditionCount GachaTopModel::AuditionCount(const GachaMaster* gacha) const
{
    return GetOrDefault(_status.AuditionCounts, gacha->Id);
}

std::vector<int> GachaTopModel::RouletteIds(const GachaMaster* gacha) const
{
    return GetOrDefault(_status.RouletteIds, gacha->Id);
}
