#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

struct CardAcquisitionAreas;
struct CardMaster;

// Tells where a card can be obtained at present, with buttons that lead there.
class CharacterAlbumAcquisitionPopup : public QZVPopupContentBase {
public:
    // Called before a button leads to another screen. That screen is only opened if this function returns true.
    using Confirmer = std::function<Task<bool>()>;

    using QZVPopupContentBase::ShowAsync;

    // The task ends when the popup has opened.
    Task<> ShowAsync(const CardMaster* card, Confirmer confirmer = {});

private:
    Wired<Label> _cardTitle{this, "_cardTitle"};
    Wired<Node> _currentlyAvailable{this, "_currentlyAvailable"};
    Wired<Node> _notAvailable{this, "_notAvailable"};
    Wired<Label> _acquisitionInfo{this, "_acquisitionInfo"};
};
