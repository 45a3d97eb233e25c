#include "framework/adv/view/ADVViewObjectManager.h"

#include "core/Strings.h"
#include "framework/adv/ADVFunctionProvider.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVTable.h"
#include "framework/adv/view/ADVViewObjectPlain.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewObjectPlain, ADVViewObjectBase);

void ADVViewObjectManager::Initialize(const ADVFunctionProvider& provider)
{
    for (const Ref<ADVViewObjectPlain>& view : provider.GetNode()->FindAll<ADVViewObjectPlain>())
        Add(view->ObjectName(), view);
}

void ADVViewObjectManager::Add(const std::string& objectName, Ref<ADVViewObjectBase> objectBase)
{
    _viewObjectDictionary.insert_or_assign(objectName, objectBase);
}

Ref<ADVViewObjectBase> ADVViewObjectManager::Get(const std::string& objectName) const
{
    return objectName.empty() ? nullptr : ADVTable::ValueOr(_viewObjectDictionary, objectName, {});
}

float ADVViewObjectManager::GetPositionXToTable(const std::string& position)
{
    if (position.empty())
        ADVDebugLog::LogWarning("位置がnull");
    return ParseFloat(position).value_or(ADVTable::ValueOr(ADVTable::Position(), position, {}).x);
}

Task<> ADVViewObjectManager::ShowAsync(std::string objectName, std::string positionName, bool fadeIn)
{
    if (const auto view = Get(objectName))
        view->Show();
    co_await MoveAsync(objectName, positionName);
    if (fadeIn)
        co_await FadeAsync(objectName, FadeType::FadeIn, AtViewSpeed(FadeDuration));
}

Task<> ADVViewObjectManager::MoveAsync(const std::string& objectName, float from, float to, Ease easeType,
                                       float duration)
{
    const auto view = Get(objectName);
    return view ? Settled(view->MoveAsync(from, to, easeType, duration)) : Task<>();
}

Task<> ADVViewObjectManager::MoveAsync(const std::string& objectName, const std::string& positionName, Ease easeType,
                                       float duration)
{
    const Vector2* position = ADVTable::Position().Find(positionName);
    return position ? MoveAsync(objectName, 0, position->x, easeType, duration) : Task<>();
}

Task<> ADVViewObjectManager::FadeAsync(const std::string& objectName, FadeType fadeType, float duration)
{
    const auto view = Get(objectName);
    return view ? Settled(view->FadeAsync(fadeType, duration)) : Task<>();
}

Task<> ADVViewObjectManager::JumpAsync(const std::string& objectName, float power, int count, float duration)
{
    const auto view = Get(objectName);
    return view ? Settled(view->JumpAsync(power, count, duration)) : Task<>();
}

Task<> ADVViewObjectManager::ChangeScaleToBodyAsync(const std::string& objectName, float scale, float duration,
                                                    bool isFix)
{
    const auto view = Get(objectName);
    return view ? Settled(view->ChangeScaleToBodyAsync(scale, duration, isFix)) : Task<>();
}

Task<> ADVViewObjectManager::ShakeAsync(const std::string& objectName, float power, float duration, bool loop)
{
    const auto view = Get(objectName);
    return view ? Settled(view->ShakeAsync(power, duration, loop)) : Task<>();
}

Task<> ADVViewObjectManager::HideAsync(const std::string& objectName, bool fadeOut)
{
    return HideAsync(objectName, fadeOut ? AtViewSpeed(FadeDuration) : 0.0f);
}

Task<> ADVViewObjectManager::HideAsync(std::string objectName, float fadeDuration)
{
    const auto view = Get(objectName);
    if (fadeDuration > 0)
        co_await FadeAsync(objectName, FadeType::FadeOut, fadeDuration);
    if (Get(objectName) == view)
        Remove(objectName);
    if (view)
        view->Hide();
}

} // namespace Orvel::ADV
