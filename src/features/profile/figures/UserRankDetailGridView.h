#pragma once

#include "engine/text/Label.h"
#include "framework/list/VerticalGridListManager.h"

struct UserExpMaster;

class UserRankDetailGridCell : public ListItemViewBase<const UserExpMaster*> {
public:
    void UpdateData(const UserExpMaster* const& rank) override;

private:
    Wired<Label> _rankText{this, "_rankText"};
    Wired<Label> _detailText{this, "_detailText"};
    Wired<Graphic> _labelImage{this, "_labelImage"};
};

// Lists the ranks at which the player may have more friends or support cards than before. Ranks that the player has
// reached are grey.
class UserRankDetailGridView
    : public Orvel::List::VerticalGridListManager<UserRankDetailGridCell, const UserExpMaster*> {};
