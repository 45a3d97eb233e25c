#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "shared/objects/Club.h"

class ClubItemAbilityIconsView;
class HoldButton;
class LoopText;

struct ClubItemViewOptions {
    // Shows the next level and its effect beside the current ones.
    bool ShowsNextLevel = false;
    // Scrolls the name if it is too long for its box.
    bool RunsName = false;
};

// Shows a club item. All parts are optional, so each layout contains only those that it needs.
class ClubItemView : public Component {
public:
    using Item = std::shared_ptr<Shared::Objects::ClubItem>;

    // Completes when the item's icon has been loaded.
    Task<> SetDataAsync(Item item, ClubItemViewOptions options = {});

private:
    void ShowLevel(const Shared::Objects::ClubItem& item, bool showsNextLevel);

    Wired<TextureImage> _icon{this, "_icon", Optional};
    Wired<TextureImage> _nextLevelIcon{this, "_nextLevelIcon", Optional};
    Wired<Label> _levelText{this, "_levelText", Optional};
    Wired<Node> _levelTextObject{this, "_levelTextObject", Optional};
    Wired<Label> _nextLevelText{this, "_nextLevelText", Optional};
    Wired<LoopText> _nameText{this, "_nameText", Optional};
    Wired<Label> _spotText{this, "_spotText", Optional};
    Wired<Label> _effectText{this, "_effectText", Optional};
    Wired<Label> _nextLevelEffectText{this, "_nextLevelEffectText", Optional};
    Wired<Label> _descriptionText{this, "_descriptionText", Optional};
    Wired<HoldButton> _detailButton{this, "_detailButton", Optional};
    Wired<ClubItemAbilityIconsView> _abilityIconsView{this, "_abilityIconsView", Optional};
    Setting<std::string> _levelFormat{this, "_levelFormat", "{0}"};
    Subscription _onHoldDisposable;
};
