#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "framework/appbase/QZVPopupContentBase.h"

class GachaRatePanel;
class Tab;
struct GachaMaster;
struct GachaRouletteMaster;

// The description of a gacha, and the date on which it ends.
class GachaDescriptionPanel : public Component {
public:
    void Initialize(const GachaMaster* gacha);

private:
    Wired<Label> _description{this, "_description"};
    Wired<Label> _period{this, "_period"};
    Wired<Label> _note{this, "_note"};
};

// Describes a gacha. Further tabs show how likely each card is. There is a tab for each set of rates, such as the rates
// for the last of ten cards.
class GachaDetailPopup : public QZVPopupContentBase {
public:
    using Roulettes = std::vector<const GachaRouletteMaster*>;
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup is open. `lastDrawRoulettes` are the effects that the player has won at the roulette.
    // They change the chances in the final step of the gacha. If the list is set, even if it is empty, the popup opens
    // on the tab of that step.
    Task<> ShowAsync(const GachaMaster* gacha, std::optional<Roulettes> lastDrawRoulettes = {});

private:
    Wired<Tab> _tab{this, "_tab"};
    Wired<Rect> _content{this, "_content"};
    Wired<GachaDescriptionPanel> _descriptionPanel{this, "_descriptionPanel"};
    Wired<GachaRatePanel> _ratePanel{this, "_ratePanel"};
    Wired<ScrollView> _scrollRect{this, "_scrollRect"};
};
