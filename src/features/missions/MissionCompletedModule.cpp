#include "features/missions/MissionCompletedModule.h"

#include "features/missions/MissionCompletedCell.h"
#include "framework/PerLogin.h"
#include "framework/scene/SceneManager.h"
#include "master/missions/IMissionDetail.h"
#include "master/missions/MissionMaster.h"

REGISTER_COMPONENT(MissionCompletedModule, ModuleBase);

namespace {

// In order of arrival.
PerLogin<std::vector<IMissionDetail>> clearedItems;

// By the name of their group.
OrderedMap<std::string, std::vector<IMissionDetail>> TakeCleared(AchievementNotifyType type)
{
    std::vector<IMissionDetail> taken;
    for (const IMissionDetail& item : std::exchange(*clearedItems, {}))
        (item.NotifyType() == type ? taken : *clearedItems).push_back(item);

    OrderedMap<std::string, std::vector<IMissionDetail>> groups;
    for (const IMissionDetail& item : taken)
        groups[item.NotifyGroupName()].push_back(item);
    return groups;
}

} // namespace

void MissionCompletedModule::Play(const std::vector<int>& missionIds, const std::vector<int>& achievementIds)
{
    for (const int id : missionIds)
        clearedItems->emplace_back(MissionDetailMaster::Get(id));
    for (const int id : achievementIds)
        clearedItems->emplace_back(AchievementMaster::Get(id));
    NotifyRefType(AchievementNotifyType::Default);
}

Task<> MissionCompletedModule::PlayAsync(AchievementNotifyType type)
{
    const auto groups = TakeCleared(type);
    if (groups.empty())
        co_return;

    const auto module = co_await SceneManager::LoadModuleAsync<MissionCompletedModule>({}, false);
    for (const auto& [groupName, items] : groups)
        co_await module->_view->ShowAsync(items);
    SceneManager::UnloadModuleAsync(module).Forget();
}
