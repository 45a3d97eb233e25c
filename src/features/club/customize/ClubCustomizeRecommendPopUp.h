#pragma once

#include "engine/widgets/Toggle.h"
#include "features/club/customize/ClubItemRecommender.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

// Asks what recommended club items should favour.
class ClubCustomizeRecommendPopUp : public QZVPopupContentBase {
public:
    using Priorities = std::optional<ClubItemPriorities>;
    using QZVPopupContentBase::ShowAsync;

    // Nothing when the player cancels.
    Task<Priorities> ChooseAsync() { return _answer.AfterAsync(OpenAsync()); }

private:
    Task<> OpenAsync();

    // The first of each is "none"; the others follow by id, parameters by their position.
    Wired<Toggle[]> _unitToggles{this, "_unitToggles"};
    Wired<Toggle[]> _attributeToggles{this, "_attributeToggles"};
    Wired<Toggle[]> _parameterToggles{this, "_parameterToggles"};
    PopupAnswer<Priorities> _answer{this};
};
