#pragma once

#include "app/header/StandardSceneBase.h"

class EventStorySelectListView;

// The stories of past events.
class EventStorySelectPresenter : public StandardSceneBase {
public:
    // Those of the feasts, or of all other events.
    void Initialize(bool isR2XFes);

private:
    Wired<EventStorySelectListView> _listView{this, "_listView"};
};
