#pragma once

#include "features/club/items/ClubItemView.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "master/club/ClubItemMaster.h"

class ClubItemListPopUpItemCell;
class Tab;

// The items of a club, spot by spot, and what they do together.
class ClubItemListPopUp : public QZVPopupContentBase {
public:
    using Items = OrderedMap<int, ClubItemView::Item>; // by spot id

    // The cells of one kind of target, under their label.
    struct EffectCells : Component {
        Setting<ClubItemTargetType> Type{this, "Type"};
        Wired<Node> Cells{this, "Cells"};
    };

    using QZVPopupContentBase::ShowAsync;

    // Not open yet. It has a button to close it, and in its title the name of the club or of its owner.
    static Task<Ref<ClubItemListPopUp>> CreateForAsync(std::string name);
    // The player's club deck under its name.
    static Task<> OpenAsync(int deckId);

    // Both are done when it has opened. For a deck that has no effect in lives, it says which one has.
    Task<> ShowAsync(const Shared::Objects::ClubDeck& deck);
    Task<> ShowAsync(Items items);
    // {0} of the text is the prefix, {1} the name of the deck whose effects count.
    void SetAttention(CommonTextType type, std::string prefix = {});
    // Leads to the screen on which items are raised.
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
