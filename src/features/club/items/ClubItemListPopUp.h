#pragma once

#include "features/club/items/ClubItemView.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "master/club/ClubItemMaster.h"

class ClubItemListPopUpItemCell;
class Tab;

// Lists the items of a club, spot by spot. A second tab shows what their effects add up to.
class ClubItemListPopUp : public QZVPopupContentBase {
public:
    using Items = OrderedMap<int, ClubItemView::Item>; // by spot id

    // A section of the effect tab: the cells for one type of target, below a label.
    struct EffectCells : Component {
        Setting<ClubItemTargetType> Type{this, "Type"};
        Wired<Node> Cells{this, "Cells"};
    };

    using QZVPopupContentBase::ShowAsync;

    // Creates the popup, with a button to close it, but does not open it yet. `name` is shown in the title: the name of
    // the club deck or of the club's owner.
    static Task<Ref<ClubItemListPopUp>> CreateForAsync(std::string name);
    static Task<> OpenAsync(int deckId);

    // Both functions complete when the popup has opened. If the effects of `deck` do not count in lives, the popup also
    // names the deck whose effects count.
    Task<> ShowAsync(const Shared::Objects::ClubDeck& deck);
    Task<> ShowAsync(Items items);
    // Shows this text on both tabs. In the text, {0} stands for the prefix, and {1} for the name of the club deck whose
    // effects count in lives.
    void SetAttention(CommonTextType type, std::string prefix = {});
    // Adds a button that leads to the screen on which items are upgraded.
    Task<> AddUpgradeButtonAsync();

private:
    void ShowEffects(const Items& items);

    Wired<Tab> _tab{this, "_tab"};
    Wired<Node[]> _tabContents{this, "_tabContents"};
    Wired<ClubItemListPopUpItemCell> _itemBase{this, "_itemBase"};
    Wired<Label> _itemTabInformation{this, "_itemTabInformation"};
    Wired<Label> _effectTabInformation{this, "_effectTabInformation"};
    Wired<EffectCells[]> _effectCells{this, "_effectCells"};
    Wired<Node> _itemEmptyMessage{this, "_itemEmptyMessage"};
    Wired<Node> _effectEmptyMesssage{this, "_effectEmptyMesssage"};
};
