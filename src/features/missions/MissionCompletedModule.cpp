#include "features/missions/MissionCompletedModule.h"

#include "app/home/HomeNews.h"
#include "core/Log.h"
#include "engine/tasks/Waits.h"
#include "features/missions/MissionCompletedCell.h"
#include "features/missions/panels/MissionPanelPresenterBase.h"
#include "framework/PerLogin.h"
#include "framework/popup/PopupRoot.h"
#include "framework/scene/SceneFiles.h"
#include "framework/scene/SceneManager.h"
#include "master/missions/IMissionDetail.h"
#include "master/missions/MissionMaster.h"

REGISTER_COMPONENT(MissionCompletedModule, ModuleBase);

namespace {

// The missions and achievements whose notices are still to be shown, the oldest first.
PerLogin<std::vector<IMissionDetail>> clearedItems;

// Removes the items of this type from `clearedItems`, and returns them. The keys are the names of their groups.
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

template <class Table> void QueueCleared(const std::vector<int>& ids)
{
    for (const int id : ids) {
        if (const Table* row = Table::GetOrDefault(id))
            clearedItems->emplace_back(row);
        else
            LOG_WARNING("The completed mission or achievement {} is not shown, because it is not in the tables", id);
    }
}

bool IsHeldBack()
{
    const Ref<IModule> screen = SceneManager::CurrentScene();
    return screen && Orvel::Scene::TypeOf(screen).HasMark<HoldsNoticesBackAttribute>();
}

// Waits until the player is on a screen where notices may appear. The notices of a mini-game need not wait, because the
// mini-game asks for them at the right time.
Task<> AwaitScreenForNoticesAsync(AchievementNotifyType type)
{
    if (type == AchievementNotifyType::Default && IsHeldBack())
        co_await Until(Owner::Program(), [] { return !IsHeldBack(); });
}

bool IsDoneInPopup(const IMissionDetail& item)
{
    return item.CommandMaster()->Command.starts_with("popup");
}

} // namespace

void MissionCompletedModule::Play(const std::vector<int>& missionIds, const std::vector<int>& achievementIds)
{
    QueueCleared<MissionDetailMaster>(missionIds);
    QueueCleared<AchievementMaster>(achievementIds);
    NotifyRefType(AchievementNotifyType::Default);
}

Task<> MissionCompletedModule::PlayAsync(AchievementNotifyType type)
{
    co_await AwaitScreenForNoticesAsync(type);
    const auto groups = TakeCleared(type);
    if (groups.empty())
        co_return;
    const int login = EndedLoginCount();

    const auto module = co_await SceneManager::LoadModuleAsync<MissionCompletedModule>({}, false);
    const OnExit unload([module] {
        if (module)
            SceneManager::UnloadModuleAsync(module).Forget();
    });
    for (const auto& [groupName, items] : groups) {
        // While the notices of the previous group were shown, the player may have started a live, where the remaining
        // notices have to wait. Or they may have gone back to the title, where the remaining notices are dropped.
        co_await AwaitScreenForNoticesAsync(type);
        if (!module || login != EndedLoginCount())
            co_return;
        co_await module->_view->ShowAsync(items);
    }
    // The home screen may still show one of these missions as the next to do.
    HomeNews::Refresh();

    // If the player has done one of these missions in a popup over the panel of missions, the panel still shows the
    // mission as unfinished. So the screen is reloaded.
    const auto hasPopupMission = [](const auto& group) { return std::ranges::any_of(group.second, IsDoneInPopup); };
    if (SceneManager::CurrentScene().As<MissionPanelPresenterBase>() && std::ranges::any_of(groups, hasPopupMission)) {
        PopupRoot::DestroyAllPopups();
        co_await SceneManager::ReloadActiveSceneAsync();
    }
}
