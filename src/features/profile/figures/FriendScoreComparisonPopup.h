#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Toggle.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "live/ChartModel.h"
#include "shared/objects/UserProfile.h"

class DifficultyLabel;
class FriendScoreList;
class LoopText;

// Ranks the player and their friends by their scores on one chart.
class FriendScoreComparisonPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened.
    Task<> ShowAsync(ChartModel model, ScoreViewType type);

private:
    Task<> FetchAsync(int chartId);
    void SetViewData(ScoreViewType type, bool favoritesOnly);

    Wired<FriendScoreList> _list{this, "_list"};
    Wired<DifficultyLabel> _difficultLabel{this, "_difficultLabel"};
    Wired<Label> _difficultLevelText{this, "_difficultLevelText"};
    Wired<LoopText> _musicTitle{this, "_musicTitle"};
    Wired<Toggle> _favoriteFriendToggle{this, "_favoriteFriendToggle"};
    std::vector<Shared::Services::UserClearInfo> _entries;
};
