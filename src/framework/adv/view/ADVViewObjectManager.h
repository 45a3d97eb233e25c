#pragma once

#include "core/OrderedMap.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

class ADVFunctionProvider;

// The views of one play by their names in the script. For an unknown name nothing happens.
class ADVViewObjectManager : public std::enable_shared_from_this<ADVViewObjectManager> {
public:
    static constexpr float FadeDuration = 0.3f;

    // Registers the active plain views of the stage.
    void Initialize(const ADVFunctionProvider& provider);

    // An earlier view of that name stays on the stage.
    void Add(const std::string& objectName, Ref<ADVViewObjectBase> objectBase);
    Ref<ADVViewObjectBase> Get(const std::string& objectName) const;
    void Remove(const std::string& objectName) { _viewObjectDictionary.erase(objectName); }

    // Both in the order of registration.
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

    // A number, or a row of the table of positions; else 0.
    static float GetPositionXToTable(const std::string& position);

    Task<> ShowAsync(std::string objectName, std::string positionName, bool fadeIn = false);
    Task<> MoveAsync(const std::string& objectName, float from, float to, Ease easeType = {}, float duration = 0);
    Task<> MoveAsync(const std::string& objectName, const std::string& positionName, Ease easeType = {},
                     float duration = 0);
    Task<> FadeAsync(const std::string& objectName, FadeType fadeType, float duration);
    Task<> JumpAsync(const std::string& objectName, float power, int count, float duration);
    Task<> ChangeScaleToBodyAsync(const std::string& objectName, float scale, float duration, bool isFix);
    Task<> ShakeAsync(const std::string& objectName, float power, float duration, bool loop);
    // Both destroy the view, and free its name unless another has taken that during the fade.
    Task<> HideAsync(const std::string& objectName, bool fadeOut);
    Task<> HideAsync(std::string objectName, float fadeDuration);

private:
    OrderedMap<std::string, Ref<ADVViewObjectBase>> _viewObjectDictionary;
};

} // namespace Orvel::ADV
