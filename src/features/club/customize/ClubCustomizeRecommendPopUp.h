#pragma once

#include "engine/widgets/Toggle.h"
#include "features/club/customize/ClubItemRecommender.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

// Asks which band, attribute and parameter the recommended club items should favour.
class ClubCustomizeRecommendPopUp : public QZVPopupContentBase {
public:
    using Priorities = std::optional<ClubItemPriorities>;
    using QZVPopupContentBase::ShowAsync;

    // Returns nothing when the player cancels.
    Task<Priorities> ChooseAsync() { return _answer.WhenClosedAsync(OpenAsync()); }

private:
    Task<> OpenAsync();

    // The first toggle of each group stands for "none". The index of any other toggle is the id of its band or
    // attribute, or the place of its parameter in CardParameters, counted from 1.
    Wired<Toggle[]> _unitToggles{this, "_unitToggles"};
    Wired<Toggle[]> _attributeToggles{this, "_attributeToggles"};
    Wired<Toggle[]> _parameterToggles{this, "_parameterToggles"};
    PopupAnswer<Priorities> _answer{this};
};
