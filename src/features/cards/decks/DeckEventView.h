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

// Whom and what an event favours.
class DeckEventView : public Component {
public:
    // With null it tells why there is nothing.
    void SetData(const EventSpecificBonusMaster* master);
    // These two only show characters, and hide the view when there are none.
    void SetData(const EventMedleySetlistMaster* setlistMaster);
    void SetData(const RaidBossMaster* raidBossMaster);

private:
    void ShowBonus(const EventSpecificBonusMaster* master);
    void ShowCharacters(const std::vector<int>& characterIds);
    void Enlarge(bool isEnlarged);
    void OfferTipsOf(const EventMaster* event);

    Wired<Grid> _characterArea{this, "_characterArea"};
    Wired<TextureImage> _characterBase{this, "_characterBase"}; // It lies outside the area.
    Wired<Node> _allCharacters{this, "_allCharacters", Optional};
    // A view that only ever shows characters needs none of these.
    Wired<Label> _disableText{this, "_disableText", Optional};
    Wired<Rect> _enableObject{this, "_enableObject", Optional};
    Wired<Node[]> _allMatchObjects{this, "_allMatchObjects", Optional};
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon", Optional}; // Its parent comes and goes with it.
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
