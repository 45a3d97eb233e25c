#pragma once

#include "engine/streams/Subject.h"
#include "features/club/guestbook/ScoreLogViewContext.h"
#include "framework/list/ListItemViewBase.h"
#include "shared/services/DJBoothRecords.h"

class ClearRankIcon;
class DifficultyLabel;
class PresentStampView;
class ProfileView;
class RankIcon;
class ScoreText;
class ScoreViewTypeContainer;

namespace Engine {
class Button;
class Label;
} // namespace Engine

// An entry of a guest book: who has played, how well, and the stamp and comment that they have left.
class ScoreLogListCell
    : public ListItemViewBase<Shared::Services::DJBoothScoreLog, std::shared_ptr<const ScoreLogViewContext>> {
public:
    void UpdateData(const Shared::Services::DJBoothScoreLog& log) override;

    const Stream<Shared::Services::DJBoothScoreLog>& OnPressedDelete() const { return _onPressedDelete; }

protected:
    void OnWake() override;

private:
    void ShowResults(const Shared::Objects::ClearInfo& results, const std::vector<int>& chartIds);

    Wired<ProfileView> _profileView{this, "_profileView"};
    Wired<Label> _dateText{this, "_dateText"};
    Wired<ScoreText> _scoreText{this, "_scoreText"};
    Wired<RankIcon> _scoreRank{this, "_scoreRank", Optional};
    Wired<Label> _comboText{this, "_comboText"};
    Wired<RankIcon> _comboRank{this, "_comboRank", Optional};
    Wired<ClearRankIcon> _clearRankIcon{this, "_clearRankIcon"};
    Wired<DifficultyLabel[]> _difficulties{this, "_difficulties"};
    Wired<PresentStampView> _stamp{this, "_stamp"};
    Wired<Label> _comment{this, "_comment"};
    Wired<Node> _newBadge{this, "_newBadge"};
    Wired<Button> _deleteButton{this, "_deleteButton"};
    // Decides whether the normal or the technical score is shown. A layout without it shows the normal score.
    Wired<ScoreViewTypeContainer> _scoreViewType{this, "_scoreViewType", Optional};
    Shared::Services::DJBoothScoreLog _scoreLog;
    Subject<Shared::Services::DJBoothScoreLog> _onPressedDelete;
};
