#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "master/events/EventBonusMasters.h"
#include "shared/objects/Card.h"
#include "ui/buttons/HoldButton.h"

namespace Engine {
class ClipPlayer;
}

class AttributeIcon;
class CardFrame;
class CardStackCountIcon;
class RarityStarIcon;
class ShinyEffect;
class UnitLogo;

struct CardIconSettings {
    CardParameterType ParameterType = CardParameterType::CardLevel;
    bool ShowParameter = true;
    bool ShowDetailOnHold = true;

    static const CardIconSettings Default;
    static const CardIconSettings NoDetail;
};

inline constexpr CardIconSettings CardIconSettings::Default{};
inline constexpr CardIconSettings CardIconSettings::NoDetail{.ShowDetailOnHold = false};

// A card's face in the frame of its rarity, with its signs and one of its values. A long press opens its detail.
// The layout "CardIconTall" shows it down to the hips.
class CardIcon : public Component {
public:
    using Settings = CardIconSettings;

    Event<>& OnClick() { return _button->OnClick; }
    bool Interactable() const { return _button->Interactable(); }
    void SetInteractable(bool isInteractable) { _button->SetInteractable(isInteractable); }

    // Null while it is empty. An empty icon can still be pressed.
    const std::shared_ptr<Shared::Objects::Card>& Card() const { return _card; }

    // Done when the picture is in place.
    Task<> SetDataAsync(std::shared_ptr<Shared::Objects::Card> card, Settings settings = {});
    // The same in two steps, for lists that fetch no pictures while they rush by.
    void SetDataWithoutPicture(std::shared_ptr<Shared::Objects::Card> card, Settings settings = {});
    Task<> LoadPictureAsync();

    // Marks what suits an event, until other data is set.
    void PlayShinyEffect(EventSpecificBonusMaster::MatchType matchType);
    void SetSelectedNotationActive(bool isActive) { _selectedNotation->SetActive(isActive); }

protected:
    void OnWake() override;

private:
    void ShowParameter();
    Task<> ShineOnPictureAsync(CancelToken token);

    Wired<HoldButton> _button{this, "_button"};
    Wired<TextureImage> _icon{this, "_icon"}; // All that follows lies on it.
    Wired<CardFrame> _frame{this, "_frame"};
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon"};
    Wired<UnitLogo> _unitLogo{this, "_unitLogo"};
    Wired<RarityStarIcon> _rarityIcon{this, "_rarityIcon"};
    Wired<CardStackCountIcon[]> _stackCountIcons{this, "_stackCountIcons"};
    Wired<Node> _parameterDisplay{this, "_parameterDisplay"};
    Wired<Label> _parameter{this, "_parameter"};
    Wired<Label> _levelLabel{this, "_levelLabel"};
    Wired<ShinyEffect> _shinyEffect{this, "_shinyEffect"};
    Wired<ClipPlayer> _attributeHighlightEffect{this, "_attributeHighlightEffect"};
    Wired<Node> _selectedNotation{this, "_selectedNotation"};
    Setting<Shared::Objects::CardIconTextureSize> _textureSize{this, "_textureSize"};

    std::shared_ptr<Shared::Objects::Card> _card;
    Settings _settings;
    CancelSource _shining;
};
