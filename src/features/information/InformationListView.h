#pragma once

#include "features/information/InformationListCell.h"
#include "framework/list/VerticalGridListManager.h"

// Notices, each of which opens by itself when it is tapped.
class InformationListView : public VerticalGridListManager<InformationListCell, Shared::Objects::Information> {
public:
    void SetList(std::vector<Shared::Objects::Information> notices, float contentPosition = 0) override;

    // One of them has been read.
    Event<> OnRead;
    // One of them leads to another screen.
    Event<> OnLoadScene;
};
