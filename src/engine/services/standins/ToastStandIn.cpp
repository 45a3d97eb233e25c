#include "engine/services/standins/ToastStandIn.h"

#include "engine/layout/Layouts.h"
#include "engine/services/standins/ToastPanel.h"

namespace Engine {

Toast& Toast::Get()
{
    return ToastStandIn::Instance();
}

void ToastStandIn::Show(std::string_view text)
{
    Note(fmt::format("Show {}", text));
    if (!_panel)
        _panel = Instantiate(Layouts::Load<ToastPanel>("ToastPanel"));
    _panel->Show(std::string(text));
}

} // namespace Engine
