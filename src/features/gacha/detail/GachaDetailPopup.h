#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "framework/appbase/QZVPopupContentBase.h"

class GachaRatePanel;
class Tab;
struct GachaMaster;
struct GachaRouletteMaster;

// What a gacha is about, and until when.
class GachaDescriptionPanel : public Component {
public:
    void Initialize(const GachaMaster* gacha);

private:
    Wired<Label> _description{this, "_description"};
    Wired<Label> _period{this, "_period"};
    Wired<Label> _note{this, "_note"};
};

// Explains a gacha, and shows on one tab for each kind of draw how likely every card is.
class GachaDetailPopup : public QZVPopupContentBase {
public:
    using Roulettes = std::vector<const GachaRouletteMaster*>;
    using QZVPopupContentBase::ShowAsync;

    // With what the roulette has given, which may be nothing yet, it begins with the draw for which that counts.
    // Done when it has opened.
    Task<> ShowAsync(const GachaMaster* gacha, std::optional<Roulettes> lastDrawRoulettes = {});

private:
    Wired<Tab> _tab{this, "_tab"};
    Wired<Rect> _content{this, "_content"};
    Wired<GachaDescriptionPanel> _descriptionPanel{this, "_descriptionPanel"};
    Wired<GachaRatePanel> _ratePanel{this, "_ratePanel"};
    Wired<ScrollView> _scrollRect{this, "_scrollRect"};
};
