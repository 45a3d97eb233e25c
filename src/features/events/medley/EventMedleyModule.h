#pragma once

#include "framework/appbase/FadeModuleBase.h"

class EventMedleyButtons;
struct EventMaster;

// What a medley event adds to the event's top screen.
class EventMedleyModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* master);

private:
    Wired<EventMedleyButtons> _buttons{this, "_buttons"};
};
