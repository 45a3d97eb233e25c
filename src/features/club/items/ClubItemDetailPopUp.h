#pragma once

#include "engine/streams/Subject.h"
#include "features/club/items/ClubItemView.h"
#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Button;
}

// One club item: what it does, its special effect, its next level, and how it looks on stage. Only the player's own
// can be changed here, and one at level 0, which is for sale; any other is a preview.
class ClubItemDetailPopUp : public QZVPopupContentBase {
public:
    using Item = ClubItemView::Item;
    using QZVPopupContentBase::ShowAsync;

    // The player has raised an item in this dialog, or switched its effect.
    static Subject<>& OnUpdate();

    // Done when it has opened. Where the next level is shown already, it is not offered.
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
