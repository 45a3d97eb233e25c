#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/events/specific/EventSpecificSelectView.h"

class DeckEventView;

// During a raid event, shows for which boss the deck's power is calculated.
class RaidEventSpecificSelectView : public EventSpecificSelectView {
public:
    Task<> InitializeAsync(const EventMaster* eventMaster, const IParameterBonusMaster* bonusMaster) override;

private:
    Wired<TextureImage> _bossImage{this, "_bossImage"};
    Wired<TextureImage> _bossNameImage{this, "_bossNameImage"};
    Wired<DeckEventView> _deckEventView{this, "_deckEventView"};
};
