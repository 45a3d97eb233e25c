#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "shared/objects/Club.h"

class ClubItemAbilityIconsView;
class HoldButton;
class LoopText;

struct ClubItemViewOptions {
    // Beside the present level stands what the next one brings.
    bool ShowsNextLevel = false;
    // A name that is too long runs through its box.
    bool RunsName = false;
};

// One club item. A layout has the parts that it wants.
class ClubItemView : public Component {
public:
    using Item = std::shared_ptr<Shared::Objects::ClubItem>;

    // Done when the icon is in place.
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
