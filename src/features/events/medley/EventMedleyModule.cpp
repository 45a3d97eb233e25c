#include "features/events/medley/EventMedleyModule.h"

#include "features/events/medley/EventMedleyButtons.h"

REGISTER_COMPONENT(EventMedleyModule, FadeModuleBase);

Task<> EventMedleyModule::InitializeAsync(const EventMaster* master)
{
    return _buttons->RenderAsync(master);
}
