#include "engine/scene/Graveyard.h"

#include <utility>
#include <vector>

namespace Engine::Detail::Graveyard {

namespace {

struct Grave {
    std::unique_ptr<SceneObject> object;
    SceneObject* needed;
};

std::vector<Grave>& Graves()
{
    static auto* graves = new std::vector<Grave>;
    return *graves;
}

} // namespace

void Bury(std::unique_ptr<SceneObject> object, SceneObject* needed)
{
    if (needed)
        ++OwnerAccess::Holds(*needed);
    Graves().push_back({std::move(object), needed});
}

void FreeUnheld()
{
    // Goes on until nothing more can be freed. A destructor may destroy further objects, or end a coroutine that has
    // kept another object in memory.
    for (bool hasFreed = true; hasFreed;) {
        hasFreed = false;
        for (Grave& grave : std::exchange(Graves(), {})) {
            if (OwnerAccess::Holds(*grave.object) > 0) {
                Graves().push_back(std::move(grave));
                continue;
            }
            grave.object.reset();
            if (grave.needed)
                --OwnerAccess::Holds(*grave.needed);
            hasFreed = true;
        }
    }
}

} // namespace Engine::Detail::Graveyard
