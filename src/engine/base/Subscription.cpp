#include "engine/base/Subscription.h"

namespace Engine {

void Subscription::End() const
{
    if (const auto attachment = _attachment.lock())
        attachment->End();
}

bool Subscription::IsActive() const
{
    const auto attachment = _attachment.lock();
    return attachment && attachment->IsLinked();
}

} // namespace Engine
