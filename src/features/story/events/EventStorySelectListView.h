#pragma once

#include "features/story/events/EventStorySelectItemView.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class EventStorySelectListView
    : public SelectableVerticalGridListManager<EventStorySelectItemView, const EventMaster*> {
public:
    void Initialize(std::vector<const EventMaster*> events);
};
