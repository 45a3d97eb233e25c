#include "engine/services/standins/ToastStandIn.h"

namespace Engine {

Toast& Toast::Get()
{
    return ToastStandIn::Instance();
}

void ToastStandIn::Show(std::string_view text)
{
    Note(fmt::format("Show {}", text));
}

} // namespace Engine
