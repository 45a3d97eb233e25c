#pragma once

#include "app/header/StandardSceneBase.h"

class EventStorySelectListView;

// The screen on which the player chooses among the stories of past events.
class EventStorySelectPresenter : public StandardSceneBase {
public:
    // Shows the stories of the R2X festivals, or else those of all other events.
    void Initialize(bool isR2XFes);

private:
    Wired<EventStorySelectListView> _listView{this, "_listView"};
};
