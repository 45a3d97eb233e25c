#pragma once

#include "engine/streams/Property.h"
#include "features/club/guestbook/ScoreLogView.h"

class Indicator;

// Shows the pages of a guest book, one at a time.
class ScoreLogListView : public Component {
public:
    Task<> SetDataAsync(std::vector<Shared::Services::DJBoothScoreLog> scoreLogs, ScoreLogViewContext context);

private:
    void ShowPage(int index);
    Task<> DeleteAsync(Shared::Services::DJBoothScoreLog log);

    Wired<ScoreLogView> _scoreLogView{this, "_scoreLogView"};
    Wired<Button> _prevArrow{this, "_prevArrow"};
    Wired<Button> _nextArrow{this, "_nextArrow"};
    Wired<Indicator> _indicator{this, "_indicator"};

    std::vector<std::shared_ptr<ScoreLogModel>> _pages;
    Property<int> _index;
};
