#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/events/common/EventSceneBase.h"

class EventMedleySelectListView;
class TitleHeaderModule;

// The screen on which the player chooses one of a medley event's set lists.
class EventMedleySelectPresenter : public EventSceneBase {
public:
    using EventSceneBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* master);

private:
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    Wired<EventMedleySelectListView> _listView{this, "_listView"};
    Wired<Label> _eventPoint{this, "_eventPoint"};
    Wired<TextureImage> _ticketIcon{this, "_ticketIcon"};
    Wired<Label> _ticketNum{this, "_ticketNum"};
};
