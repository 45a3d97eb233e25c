#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "master/music/ChartMaster.h"
#include "shared/objects/ClearInfo.h"

class AchieveListCell;
class AchieveListRow;

// The goals of one chart, a row for each kind, with those that the player has reached.
class AchieveListPopUp : public QZVPopupContentBase {
public:
    // For a live that did not change the chart's best score.
    void TellThatScoreWasNotCounted() { _scoreNotCounted->SetActive(true); }
    // Done when it has opened. Without results the chart counts as never played.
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
