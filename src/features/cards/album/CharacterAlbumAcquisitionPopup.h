#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

struct CardAcquisitionAreas;
struct CardMaster;

// Tells where a card can be had at present, and leads there.
class CharacterAlbumAcquisitionPopup : public QZVPopupContentBase {
public:
    // Asked before the screen changes; false stays.
    using Confirmer = std::function<Task<bool>()>;

    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(const CardMaster* card, Confirmer confirmer = {});

private:
    Wired<Label> _cardTitle{this, "_cardTitle"};
    Wired<Node> _currentlyAvailable{this, "_currentlyAvailable"};
    Wired<Node> _notAvailable{this, "_notAvailable"};
    Wired<Label> _acquisitionInfo{this, "_acquisitionInfo"};
};
