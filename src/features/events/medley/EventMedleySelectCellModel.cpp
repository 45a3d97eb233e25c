#include "features/events/medley/EventMedleySelectCellModel.h"

#include "master/events/EventBonusMasters.h"

std::vector<EventMedleySelectCellModel>
EventMedleySelectCellModel::CreateCellModels(const ::EventMaster* eventMaster,
                                             const Shared::Services::SetlistRankingData& medleyData, bool isForceUnlock)
{
    std::vector<EventMedleySelectCellModel> models;
    for (const EventMedleySetlistMaster* setlist : EventMedleySetlistMaster::GetList()) {
        if (setlist->Aggregation()->EventPrimaryKey != eventMaster->Id || !setlist->IsValidTerm())
            continue;
        const auto* rank = medleyData.Ranks.Find(setlist->AggregationPrimaryKey);
        models.push_back(
            {eventMaster, setlist, rank ? std::optional(*rank) : std::nullopt, medleyData.EventPoint, isForceUnlock});
    }
    std::ranges::stable_sort(models, {}, [](const EventMedleySelectCellModel& model) { return model.Setlist->Order; });
    return models;
}

bool EventMedleySelectCellModel::IsUnlocked() const
{
    return IsForceUnlock || EventPoint >= Setlist->RequiredPoint;
}

bool EventMedleySelectCellModel::IsAffordable() const
{
    return IsForceUnlock || EventMaster->HasResource();
}
