#pragma once

#include "engine/canvas/Grid.h"
#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

class AttributeIcon;
struct EventMaster;
struct EventMedleySetlistMaster;
struct EventSpecificBonusMaster;
struct RaidBossMaster;

// Shows for which characters and which attribute an event gives a bonus.
class DeckEventView : public Component {
public:
    // When `master` is null, tells the reason: no event is running, or the event has no bonus.
    void SetData(const EventSpecificBonusMaster* master);
    // These two overloads show only the characters that get a bonus. If no character gets a bonus, they hide the whole
    // view.
    void SetData(const EventMedleySetlistMaster* setlistMaster);
    void SetData(const RaidBossMaster* raidBossMaster);

private:
    void ShowBonus(const EventSpecificBonusMaster* master);
    void ShowCharacters(const std::vector<int>& characterIds);
    void Enlarge(bool isEnlarged);
    void OfferTipsOf(const EventMaster* event);

    Wired<Grid> _characterArea{this, "_characterArea"};
    // The template for the icon of a character. It must lie outside _characterArea, because all nodes in there are
    // destroyed before new icons are shown.
    Wired<TextureImage> _characterBase{this, "_characterBase"};
    Wired<Node> _allCharacters{this, "_allCharacters", Optional};
    // A layout that only shows characters needs none of the following.
    Wired<Label> _disableText{this, "_disableText", Optional};
    Wired<Rect> _enableObject{this, "_enableObject", Optional};
    Wired<Node[]> _allMatchObjects{this, "_allMatchObjects", Optional};
    // Shows the attribute whose cards get a bonus. If the event has no such bonus, the parent node of this icon is
    // hidden.
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon", Optional};
    Wired<Label> _attributeName{this, "_attributeName", Optional};
    Wired<Node> _paramObject{this, "_paramObject", Optional};
    Wired<Node[]> _paramIcons{this, "_paramIcons", Optional};
    Wired<Button> _infoButton{this, "_infoButton", Optional};

    struct Place {
        Vector2 Position;
        Vector2 CellSize;
    };
    std::optional<Place> _placeInLayout;
    Subscription _infoPress;
};
