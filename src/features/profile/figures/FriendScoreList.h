#pragma once

#include "engine/text/Label.h"
#include "framework/list/VerticalGridListManager.h"
#include "shared/objects/UserProfile.h"

class ProfileView;

struct FriendScore {
    std::shared_ptr<Shared::Objects::UserProfile> Profile;
    int Point = 0;
    int Rank = 0;
};

// One player with their rank and score. `Context` is the text that the cell shows before the score, and names the kind
// of score.
class FriendScoreCell : public ListItemViewBase<FriendScore, std::string> {
public:
    void UpdateData(const FriendScore& score) override;

protected:
    void OnWake() override;

private:
    Wired<ProfileView> _profileView{this, "_profileView"};
    Wired<Label> _rankText{this, "_rankText"};
    Wired<Label> _pointLabel{this, "_pointLabel"};
    Wired<Label> _pointText{this, "_pointText"};
};

// Lists the player and their friends with their scores on one chart.
class FriendScoreList : public Orvel::List::VerticalGridListManager<FriendScoreCell, FriendScore, std::string> {};
