#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "shared/objects/Card.h"
#include "ui/buttons/HoldButton.h"

class AttributeIcon;
class RarityStarIcon;

struct CardIconSettings {
    CardParameterType ParameterType = CardParameterType::CardLevel;
    bool ShowParameter = true;
    bool ShowDetailOnHold = true;
};

// A card's face in the frame of its rarity, with its attribute and one of its values.
class CardIcon : public Component {
public:
    using Settings = CardIconSettings;

    Event<>& OnClick() { return _button->OnClick; }

    // Done when the picture is in place. Null takes the picture away.
    Task<> SetDataAsync(std::shared_ptr<Shared::Objects::Card> card, Settings settings = {}, CancelToken token = {});

protected:
    void OnWake() override;

private:
    void ShowParameter();

    Wired<HoldButton> _button{this, "_button"};
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Image> _frame{this, "_frame"};
    // From rarity 1 on; the last one serves all that are higher.
    Setting<std::vector<std::shared_ptr<Picture>>> _frameSpritesByRarity{this, "_frameSpritesByRarity"};
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon"};
    Wired<RarityStarIcon> _rarityIcon{this, "_rarityIcon"};
    Wired<Node> _parameterDisplay{this, "_parameterDisplay"};
    Wired<Label> _parameter{this, "_parameter"};
    Wired<Label> _levelLabel{this, "_levelLabel"};
    std::shared_ptr<Shared::Objects::Card> _card;
    Settings _settings;
};
