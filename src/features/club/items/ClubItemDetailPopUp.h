#pragma once

#include "engine/streams/Subject.h"
#include "features/club/items/ClubItemView.h"
#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Button;
}

// Shows a club item: what it does, its special effect, its next level, and how it looks on stage. The player can change
// the item here if ShowAsync() gets the object from the player's own data, or an item with level 0, which is for sale.
// With a copy or another player's item, the popup is only a preview.
class ClubItemDetailPopUp : public QZVPopupContentBase {
public:
    using Item = ClubItemView::Item;
    using QZVPopupContentBase::ShowAsync;

    // Emits when the player has upgraded an item or switched its effect in this popup.
    static Subject<>& OnUpdate();

    // Completes when the popup has opened. With `ShowsNextLevel`, the next level is shown but cannot be bought here.
    Task<> ShowAsync(Item item, ClubItemViewOptions options = {});

private:
    bool IsPreview() const;
    Task<> UpdateDataAsync();
    Task<> ToggleEffectTypeAsync();
    Task<> UpgradeAsync();

    Wired<ClubItemView> _itemView{this, "_itemView"};
    Wired<Node> _special{this, "_special"};
    Wired<Button> _specialButton{this, "_specialButton"};
    Wired<Button> _specialButtonOn{this, "_specialButtonOn"};
    Wired<Node> _specialLockedIcon{this, "_specialLockedIcon"};
    Wired<Button> _demoButton{this, "_demoButton"};
    Wired<Node> _level{this, "_level"};
    Wired<Node> _maxLevelWarningText{this, "_maxLevelWarningText"};

    Item _item;
    ClubItemViewOptions _options;
    Ref<ButtonElement> _upgradeButton;
};
