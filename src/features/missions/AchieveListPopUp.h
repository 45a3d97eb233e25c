#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "master/music/ChartMaster.h"
#include "shared/objects/ClearInfo.h"

class AchieveListCell;
class AchieveListRow;

// Lists the goals of one chart, with a row for each kind, and marks those that the player has reached.
class AchieveListPopUp : public QZVPopupContentBase {
public:
    // Tells the player that the score of the last live did not count as the chart's best score, because the cards had a
    // bonus against an event's boss.
    void TellThatScoreWasNotCounted() { _scoreNotCounted->SetActive(true); }
    // Completes when the popup has opened. `clearInfo` has the player's results with this chart. Null means that they
    // have never played it.
    Task<> ShowAsync(const ChartMaster* chart, std::vector<AchieveInfo> achieves,
                     std::shared_ptr<Shared::Objects::ClearInfo> clearInfo);

private:
    using QZVPopupContentBase::ShowAsync;

    void AddRow(CommonTextType title, const std::string& value, ChartAchieveType type,
                const std::vector<AchieveInfo>& achieves);

    Wired<Node> _scoreNotCounted{this, "_scoreNotCounted"};
    Wired<AchieveListRow> _rowBase{this, "_rowBase"};
    Wired<AchieveListCell> _cellBase{this, "_cellBase"};
};
