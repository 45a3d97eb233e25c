#pragma once

#include "engine/scene/Node.h"
#include "engine/tasks/CancelToken.h"

#include <any>
#include <typeindex>
#include <unordered_map>

namespace Orvel::ADV {

class ADVScenePlayer;

// Holds the managers of one play, so that its commands and managers can find each other. This component is on the root
// node of the stage.
class ADVFunctionProvider : public Component {
public:
    template <class T> using Handle = std::conditional_t<std::is_base_of_v<Component, T>, Ref<T>, std::shared_ptr<T>>;

    // Returns the play's object of type T, or null when there is none. A component is searched for among the active
    // nodes of the stage, and the result is remembered, even when it is null. So do not call this before the stage is
    // complete.
    template <class T> Handle<T> Get()
    {
        if constexpr (std::is_base_of_v<Component, T>) {
            if (!_cache.contains(typeid(T)))
                Set<T>(GetNode()->Find<T>());
        }
        const auto found = _cache.find(typeid(T));
        return found == _cache.end() ? nullptr : std::any_cast<Handle<T>>(found->second);
    }

    template <class T> void Set(Handle<T> obj) { _cache[typeid(T)] = std::move(obj); }

    void InitializeCommon(std::shared_ptr<ADVScenePlayer> scenePlayer);
    virtual Task<> InitializeAsync(std::string voiceCueSheetName);
    virtual Task<> DestroyAsync();

    // Cancelled when the play ends, for whatever reason. Waits that use this token then end, and no further command
    // starts.
    CancelToken PlayToken() const { return _play.Token(); }
    void CancelPlay() { _play.Cancel(); }

protected:
    void OnDestroy() override { CancelPlay(); }

private:
    std::unordered_map<std::type_index, std::any> _cache;
    CancelSource _play;
};

} // namespace Orvel::ADV
