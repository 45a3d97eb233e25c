#pragma once

#include "features/club/guestbook/ScoreLogListCell.h"
#include "features/club/guestbook/ScoreLogModel.h"
#include "framework/list/VerticalGridListManager.h"

class LoopText;
class MedleyIconGrid;
class ScoreToggleButton;

// Shows one page of a guest book. When the player changes the order of the entries, the new order applies to all pages.
class ScoreLogView : public VerticalGridListManager<ScoreLogListCell, Shared::Services::DJBoothScoreLog,
                                                    std::shared_ptr<const ScoreLogViewContext>> {
public:
    Task<> InitializeAsync(std::shared_ptr<const ScoreLogViewContext> context);
    // `model` is null for a guest book without entries.
    void SetData(std::shared_ptr<ScoreLogModel> model);
    void Render();

    const Stream<Shared::Services::DJBoothScoreLog>& OnPushDelete() const { return _onPushDelete; }

private:
    Wired<LoopText> _setListName{this, "_setListName"};
    Wired<Node> _heading{this, "_heading"};
    Wired<Button> _sortButton{this, "_sortButton"};
    Wired<Label> _sortTypeText{this, "_sortTypeText"};
    Wired<MedleyIconGrid> _medleyGrid{this, "_medleyGrid"};
    Wired<ScoreToggleButton> _scoreToggleButton{this, "_scoreToggleButton"};
    Wired<Node> _emptyMessage{this, "_emptyMessage"};

    ScoreLogSortType _sortType{};
    std::shared_ptr<ScoreLogModel> _model;
    Subject<Shared::Services::DJBoothScoreLog> _onPushDelete;
};
