#pragma once

#include "engine/motion/ClipPlayer.h"
#include "ui/items/StockIcon.h"

class RankIcon;
struct AchieveInfo;

// One goal of a chart, with its reward. If the player has reached it just now, an animation stamps it as cleared.
class AchieveListCell : public Component {
public:
    // Call this only once for each cell, because each call connects the button again.
    void Show(const AchieveInfo& achieve);

private:
    Wired<Label> _text{this, "_text"};
    Wired<RankIcon> _scoreRank{this, "_scoreRank"};
    Wired<StockIcon> _stockIcon{this, "_stockIcon"};
    Wired<Button> _button{this, "_button"};
    Wired<Node> _bg{this, "_bg"};
    Wired<ClipPlayer> _clear{this, "_clear"};
    Wired<Node> _clearCover{this, "_clearCover"};
};
