#include "features/missions/MissionCompletedModule.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Clone.h"
#include "engine/motion/Animated.h"
#include "engine/motion/Sequence.h"
#include "engine/text/Label.h"
#include "framework/scene/SceneManager.h"
#include "master/missions/IMissionDetail.h"
#include "master/missions/MissionMaster.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(MissionCompletedModule, ModuleBase);

namespace {

constexpr float SecondsBetweenNotices = 0.3f;
constexpr float SlideInSeconds = 0.3f;
constexpr float StaySeconds = 1;
constexpr float SlideOutSeconds = 0.2f;
constexpr float SlideDistance = 500;

// In order of arrival.
std::vector<IMissionDetail> clearedItems;

// By the name of their group.
OrderedMap<std::string, std::vector<IMissionDetail>> TakeCleared(AchievementNotifyType type)
{
    std::vector<IMissionDetail> taken;
    for (const IMissionDetail& item : std::exchange(clearedItems, {}))
        (item.NotifyType() == type ? taken : clearedItems).push_back(item);

    OrderedMap<std::string, std::vector<IMissionDetail>> groups;
    for (const IMissionDetail& item : taken)
        groups[item.NotifyGroupName()].push_back(item);
    return groups;
}

Sequence SlideInAndOut(Ref<Node> card, float delay)
{
    const auto group = card->Get<CanvasGroup>();
    card->GetRect()->SetX(SlideDistance);
    return Sequence()
        .Wait(delay)
        .Append(Animated::X(card), 0, SlideInSeconds, {.ease = Ease::OutCubic})
        .Join(Animated::Alpha(group), 1, SlideInSeconds)
        .Wait(StaySeconds)
        .Append(Animated::X(card), SlideDistance, SlideOutSeconds, {.ease = Ease::InCubic})
        .Join(Animated::Alpha(group), 0, SlideOutSeconds);
}

} // namespace

void MissionCompletedModule::Play(const std::vector<int>& missionIds, const std::vector<int>& achievementIds)
{
    for (const int id : missionIds)
        clearedItems.emplace_back(MissionDetailMaster::Get(id));
    for (const int id : achievementIds)
        clearedItems.emplace_back(AchievementMaster::Get(id));
    NotifyRefType(AchievementNotifyType::Default);
}

Task<> MissionCompletedModule::PlayAsync(AchievementNotifyType type)
{
    const auto groups = TakeCleared(type);
    if (groups.empty())
        co_return;

    const auto module = co_await SceneManager::LoadModuleAsync<MissionCompletedModule>({}, false);
    for (const auto& [groupName, items] : groups)
        co_await module->ShowGroupAsync(groupName, items);
    SceneManager::UnloadModuleAsync(module).Forget();
}

Task<> MissionCompletedModule::ShowGroupAsync(std::string groupName, std::vector<IMissionDetail> items)
{
    std::vector<Ref<Node>> notices;
    std::vector<Task<>> slides;
    for (const IMissionDetail& item : items) {
        const Ref<Node> notice = notices.emplace_back(Clone(_notice));
        notice->SetActive(true);
        notice->AtPath("card/group")->Get<Label>()->SetText(groupName);
        notice->AtPath("card/title")->Get<Label>()->SetText(item.Title());
        if (const RewardMaster* reward = At(item.Rewards(), 0)) {
            const Ref<RewardIcon> icon = notice->Find<RewardIcon>(WithInactive);
            icon->SetActive(true);
            icon->SetIconAsync(reward->ToReward()).Forget();
            notice->AtPath("card/check")->SetActive(false);
        }
        slides.push_back(SlideInAndOut(notice->AtPath("card"), SecondsBetweenNotices * slides.size()).Play(this));
    }
    co_await WhenAll(std::move(slides));
    for (const Ref<Node>& notice : notices)
        Destroy(notice);
}
