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

// A card's icon: the character's face in the frame of the card's rarity, with its attribute, its band and one of its
// values. A long press opens the details of the card. The layout "CardIconTall" shows the character down to the hips.
class CardIcon : public Component {
public:
    using Settings = CardIconSettings;

    Event<>& OnClick() { return _button->OnClick; }
    bool Interactable() const { return _button->Interactable(); }
    void SetInteractable(bool isInteractable) { _button->SetInteractable(isInteractable); }

    // Null while the icon is empty. An empty icon still reacts to clicks.
    const std::shared_ptr<Shared::Objects::Card>& Card() const { return _card; }

    // The task ends when the picture is shown.
    Task<> SetDataAsync(std::shared_ptr<Shared::Objects::Card> card, Settings settings = {});
    // SetDataAsync() calls both of these functions. Lists call them separately, so that they do not load pictures while
    // the player scrolls fast.
    void SetDataWithoutPicture(std::shared_ptr<Shared::Objects::Card> card, Settings settings = {});
    Task<> LoadPictureAsync();

    // Highlights a card that has a bonus in an event. `matchType` tells whether the card gets the bonus for its
    // character, its attribute or both. The highlight stays until the icon's data is set again.
    void PlayShinyEffect(EventSpecificBonusMaster::MatchType matchType);
    void SetSelectedNotationActive(bool isActive) { _selectedNotation->SetActive(isActive); }

protected:
    void OnWake() override;

private:
    void ShowParameter();
    Task<> ShineOnPictureAsync(CancelToken token);

    Wired<HoldButton> _button{this, "_button"};
    Wired<TextureImage> _icon{this, "_icon"}; // contains the nodes of all members below, except _selectedNotation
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
