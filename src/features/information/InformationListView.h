#pragma once

#include "features/information/InformationListCell.h"
#include "framework/list/VerticalGridListManager.h"

// A list of notices. A tap on a notice opens it or follows its link.
class InformationListView : public VerticalGridListManager<InformationListCell, Shared::Objects::Information> {
public:
    void SetList(std::vector<Shared::Objects::Information> notices, float contentPosition = 0) override;

    Event<> OnRead;
    // Raised when a notice, or a link in it, opens another screen.
    Event<> OnLoadScene;
};
