#pragma once

#include "framework/appbase/FadeModuleBase.h"

class EventMedleyButtons;
struct EventMaster;

// What a medley event adds to its main screen: the buttons that lead to its lives.
class EventMedleyModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* master);

private:
    Wired<EventMedleyButtons> _buttons{this, "_buttons"};
};
