#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

#include <optional>

struct EventMaster;
namespace Shared::Objects {
struct Card;
}

// The part of an event's main screen that describes the event, and shows the player's points and rank.
class EventInfoView : public Component {
public:
    Event<>& OnClickExplainButton() { return _explainButton->OnClick; }
    Event<>& OnClickRankingButton() { return _rankingButton->OnClick; }
    Event<>& OnClickRewardsButton() { return _rewardsButton->OnClick; }

    void SetData(const EventMaster* master, int points, std::optional<int> ranking);
    // Shows the player's rank in a ranking that covers only a part of the event, such as one day.
    void ShowLimitedRank(std::optional<int> rank, std::string_view pointName);

private:
    void SetRank(Ref<Label> text, std::optional<int> rank) const;

    Wired<TextureImage> _character{this, "_character"};
    Wired<TextureImage> _titleLogo{this, "_titleLogo"};
    Wired<Label> _openingPeriodText{this, "_openingPeriodText"};
    Wired<Label> _aggregationText{this, "_aggregationText"};
    Wired<Label> _resultText{this, "_resultText"};
    Wired<Button> _explainButton{this, "_explainButton"};
    Wired<Button> _rankingButton{this, "_rankingButton"};
    Wired<Button> _rewardsButton{this, "_rewardsButton"};
    Wired<Label> _points{this, "_points"};
    Wired<Label> _ranking{this, "_ranking"};
    Wired<Node> _limitedRankingParent{this, "_limitedRankingParent"};
    Wired<Label> _limitedRanking{this, "_limitedRanking"};
    Wired<Label> _limitedRankingName{this, "_limitedRankingName"};
};
