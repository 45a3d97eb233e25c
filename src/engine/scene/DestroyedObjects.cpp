#include "engine/scene/DestroyedObjects.h"

#include <utility>
#include <vector>

namespace Engine::Detail::DestroyedObjects {

namespace {

struct Entry {
    std::unique_ptr<SceneObject> object;
    SceneObject* needed;
};

std::vector<Entry>& Entries()
{
    static auto* entries = new std::vector<Entry>;
    return *entries;
}

} // namespace

void Keep(std::unique_ptr<SceneObject> object, SceneObject* needed)
{
    if (needed)
        ++OwnerAccess::Holds(*needed);
    Entries().push_back({std::move(object), needed});
}

void FreeUnused()
{
    // Goes on until nothing more can be freed. A destructor may destroy further objects, or end a coroutine that has
    // kept another object in memory.
    for (bool hasFreed = true; hasFreed;) {
        hasFreed = false;
        for (Entry& entry : std::exchange(Entries(), {})) {
            if (OwnerAccess::Holds(*entry.object) > 0) {
                Entries().push_back(std::move(entry));
                continue;
            }
            entry.object.reset();
            if (entry.needed)
                --OwnerAccess::Holds(*entry.needed);
            hasFreed = true;
        }
    }
}

} // namespace Engine::Detail::DestroyedObjects
