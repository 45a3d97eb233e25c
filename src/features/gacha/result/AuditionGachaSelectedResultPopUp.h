#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/GachaRecords.h"

class GachaResultInfoPanel;

// Shows the set of cards that the player has kept from an audition.
class AuditionGachaSelectedResultPopUp : public QZVPopupContentBase {
public:
    // Completes when the popup has closed.
    Task<> ShowAsync(std::vector<Shared::Services::GachaCard> drawCards, int sequence);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(std::vector<Shared::Services::GachaCard> drawCards, int sequence);

    Wired<GachaResultInfoPanel> _infoPanel{this, "_infoPanel"};
};
