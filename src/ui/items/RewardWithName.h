#pragma once

#include "ui/items/RewardIcon.h"

class RewardWithName : public Component {
public:
    void Render(const Shared::Objects::Reward& reward);

private:
    Wired<RewardIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _amount{this, "_amount"};
};
