#include "engine/services/standins/StandIn.h"

#include "core/Cipher.h"
#include "engine/tasks/Waits.h"

namespace Engine {

void RequestList::Note(std::string request)
{
    if (_requests.size() == Limit)
        _requests.erase(_requests.begin());
    _requests.push_back(std::move(request));
}

Task<> ServiceDelay()
{
    for (int frame = 0; frame < 3; ++frame)
        co_await NextFrame();
}

std::string NewIdentifier()
{
    std::string text = ToHex(SecureRandom(16));
    for (const int place : {8, 13, 18, 23})
        text.insert(place, "-");
    return text;
}

} // namespace Engine
