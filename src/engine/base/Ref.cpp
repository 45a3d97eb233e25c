#include "engine/base/Ref.h"

#include <string>

namespace Engine::Detail {

std::string_view TypeNameIn(const char* signature)
{
    constexpr std::string_view Opening = "T = ";
    const std::string_view text = signature;
    const auto start = text.find(Opening) + Opening.size();
    return text.substr(start, text.rfind(']') - start);
}

void ThrowDestroyed(const char* signature, Identity id)
{
    throw DestroyedError(std::string(TypeNameIn(signature)) + (id ? " is destroyed" : " was never set"));
}

} // namespace Engine::Detail
