#pragma once

#include "core/OrderedMap.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

class ADVFunctionProvider;

// Finds the views of one play by their names in the script. The functions do nothing when there is no view of that
// name.
class ADVViewObjectManager : public std::enable_shared_from_this<ADVViewObjectManager> {
public:
    static constexpr float FadeDuration = 0.3f;

    // Registers the active views that the stage's layout already contains. Their class is ADVViewObjectPlain.
    void Initialize(const ADVFunctionProvider& provider);

    // If another view already has this name, the name now refers to the new view. The old view stays on the stage.
    void Add(const std::string& objectName, Ref<ADVViewObjectBase> objectBase);
    Ref<ADVViewObjectBase> Get(const std::string& objectName) const;
    void Remove(const std::string& objectName) { _viewObjectDictionary.erase(objectName); }

    // GetAll() returns the views of type T, and GetNameAll() their names, both in the order in which the names were
    // registered. A view that takes over the name of another one also takes its place in this order.
    template <class T> std::vector<Ref<T>> GetAll() const
    {
        std::vector<Ref<T>> views;
        for (const std::string& name : GetNameAll<T>())
            views.push_back(_viewObjectDictionary.at(name).template As<T>());
        return views;
    }
    template <class T> std::vector<std::string> GetNameAll() const
    {
        std::vector<std::string> names = _viewObjectDictionary.Keys();
        std::erase_if(names, [this](const std::string& name) { return !_viewObjectDictionary.at(name).As<T>(); });
        return names;
    }

    // `position` is a number or a name from the table of positions. Anything else gives 0.
    static float GetPositionXToTable(const std::string& position);

    Task<> ShowAsync(std::string objectName, std::string positionName, bool fadeIn = false);
    Task<> MoveAsync(const std::string& objectName, float from, float to, Ease easeType = {}, float duration = 0);
    Task<> MoveAsync(const std::string& objectName, const std::string& positionName, Ease easeType = {},
                     float duration = 0);
    Task<> FadeAsync(const std::string& objectName, FadeType fadeType, float duration);
    Task<> JumpAsync(const std::string& objectName, float power, int count, float duration);
    Task<> ChangeScaleToBodyAsync(const std::string& objectName, float scale, float duration, bool isFix);
    Task<> ShakeAsync(const std::string& objectName, float power, float duration, bool loop);
    // Both functions destroy the view after its fade-out, and remove its name. If another view has been given the same
    // name during the fade, that view keeps the name.
    Task<> HideAsync(const std::string& objectName, bool fadeOut);
    Task<> HideAsync(std::string objectName, float fadeDuration);

private:
    OrderedMap<std::string, Ref<ADVViewObjectBase>> _viewObjectDictionary;
};

} // namespace Orvel::ADV
