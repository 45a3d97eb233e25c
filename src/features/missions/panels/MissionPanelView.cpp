#include "features/missions/panels/MissionPanelView.h"

#include "app/tutorial/TutorialNavigator.h"
#include "engine/tasks/Combinators.h"
#include "features/missions/panels/MissionDetailView.h"
#include "shared/services/MissionRecords.h"

REGISTER_COMPONENT(MissionPanelView);

Task<> MissionPanelView::SetDataAsync(Shared::Services::MissionPanel& status, bool canReceive, const MissionData& data)
{
    const std::map<int, int> byId(status.Values.begin(), status.Values.end());
    for (int row = 0; row < CellNum(); ++row)
        _detailViews[row]->SetActive(row < std::ssize(byId));

    std::vector<Task<>> rows;
    for (const auto& [id, value] : byId) {
        if (std::ssize(rows) == CellNum())
            break;
        const bool isJustComplete = std::erase(status.RewardedIds, id) > 0;
        const MissionDetailMaster* mission = MissionDetailMaster::Get(id);
        rows.push_back(_detailViews[rows.size()]->SetDataAsync(mission, std::min(value, mission->ConditionValue()),
                                                               isJustComplete, canReceive, data));
    }
    return WhenAll(std::move(rows));
}

void MissionPanelView::ShowTutorialNavigator()
{
    for (const Ref<MissionDetailView>& row : _detailViews) {
        if (row->GetNode()->IsActive() && !row->IsCompleted()) {
            TutorialNavigator::Show(row->GetButton());
            return;
        }
    }
}
