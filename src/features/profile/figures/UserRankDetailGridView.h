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

// The ranks that bring room for more friends or supporters. Those that are reached are grey.
class UserRankDetailGridView
    : public Orvel::List::VerticalGridListManager<UserRankDetailGridCell, const UserExpMaster*> {};
