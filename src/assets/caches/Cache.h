#pragma once

#include "engine/base/OnExit.h"
#include "engine/tasks/Task.h"
#include "engine/tasks/Waits.h"

#include <map>
#include <memory>
#include <set>
#include <string>

namespace Orvel::AssetManagement {

// Keeps loaded objects by name. If several callers ask for one object at the same time, it is loaded only once. If an
// object does not exist, the cache keeps null for its name. If loading fails with an error, the cache keeps nothing, so
// the next request tries again. Must be held by std::shared_ptr.
template <class T> class Cache : public std::enable_shared_from_this<Cache<T>> {
public:
    virtual ~Cache() = default;

    // If the object is already cached, the returned task is complete.
    Task<std::shared_ptr<T>> GetOrLoadAsync(std::string name)
    {
        while (_loadings.contains(name))
            co_await NextFrame();
        if (const auto cached = _cache.find(name); cached != _cache.end())
            co_return cached->second;

        _loadings.insert(name);
        const OnExit endLoading([&] { _loadings.erase(name); });
        std::shared_ptr<T> item = co_await LoadAsync(name);
        _cache[name] = item;
        co_return item;
    }

    // Empties the cache. Loading is not interrupted: objects that arrive later are put into the cache as usual.
    virtual void ClearAll()
    {
        for (const auto& [name, item] : std::exchange(_cache, {})) {
            if (item)
                OnClear(*item);
        }
    }

    void Forget(const std::string& name) { _cache.erase(name); }

protected:
    virtual Task<std::shared_ptr<T>> LoadAsync(std::string name) = 0;
    virtual void OnClear(T&) {}

private:
    std::set<std::string> _loadings;
    std::map<std::string, std::shared_ptr<T>> _cache;
};

} // namespace Orvel::AssetManagement
