#include "engine/graphics/RegisteredPictures.h"

#include <vector>

namespace Engine {

namespace {

struct Entry {
    std::string name;
    std::weak_ptr<Picture> picture;
};

std::vector<Entry> entries;

} // namespace

void RegisteredPictures::Add(std::string name, const std::shared_ptr<Picture>& picture)
{
    std::erase_if(entries, [](const Entry& entry) { return entry.picture.expired(); });
    entries.push_back({std::move(name), picture});
}

std::shared_ptr<Picture> RegisteredPictures::Find(std::string_view name)
{
    for (auto entry = entries.rbegin(); entry != entries.rend(); ++entry) {
        if (entry->name == name && !entry->picture.expired())
            return entry->picture.lock();
    }
    return nullptr;
}

} // namespace Engine
