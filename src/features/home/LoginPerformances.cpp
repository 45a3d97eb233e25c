#include "features/home/LoginPerformances.h"

#include "app/tutorial/TutorialManager.h"
#include "features/gacha/draw/NewMemberAnimationModule.h"
#include "features/home/loginbonus/LoginBonusPresenter.h"
#include "features/home/loginbonus/LoginCampaignBonusPresenter.h"
#include "features/home/releases/NewReleaseAnimationModule.h"
#include "framework/PerLogin.h"
#include "framework/analytics/EventTracker.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/input/InputBlockController.h"
#include "framework/input/WithInput.h"
#include "framework/scene/SceneManager.h"
#include "master/missions/LoginBonusMaster.h"

using LoginBonuses = LoginPerformances::LoginBonuses;

namespace {

// The sorting order of the loading screen, which must be in front of all animations. The highest order in the
// animations is 105, that of the buttons in front of the character.
constexpr int CoverOrder = 106;

PerLogin<bool> areSkipped;

// Holds the animation that covers the screen now. This animation is removed only after the next one has been loaded, so
// that the screen always stays covered.
class Curtain {
public:
    Curtain() = default;
    Curtain(const Curtain&) = delete;
    ~Curtain() { SceneManager::UnloadModuleAsync(_module).Forget(); }

    bool IsDown() const { return static_cast<bool>(_module); }
    Task<> ChangeTo(Ref<IModule> module) { return SceneManager::UnloadModuleAsync(std::exchange(_module, module)); }

private:
    Ref<IModule> _module;
};

using SharedCurtain = std::shared_ptr<Curtain>;

template <class T> Task<Ref<T>> LoadAsync(SharedCurtain curtain, Orvel::Scene::InitializerOf<T> initializer = {})
{
    // Blocks input while the animation is loading, because the previous screen is still visible. If the player opened a
    // menu there, the menu would later lie in front of home.
    const auto block = InputBlockController::BlockWithUsing();
    const Ref<T> module = co_await SceneManager::LoadModuleAsync<T>(std::move(initializer), /*autoUnload*/ false);
    co_await curtain->ChangeTo(module);
    co_return module;
}

LoginBonuses Pick(const LoginBonuses& bonuses, bool areCampaigns)
{
    LoginBonuses picked;
    for (const auto& [id, bonus] : bonuses) {
        const LoginBonusMaster* master = LoginBonusMaster::GetOrDefault(id);
        if (master && (master->Type == LoginBonusType::Campaign) == areCampaigns)
            picked.insert_or_assign(id, bonus);
    }
    return picked;
}

Task<> ShowCampaignsAsync(SharedCurtain curtain, LoginBonuses campaigns)
{
    if (campaigns.empty())
        co_return;
    const auto sheets = co_await LoadAsync<LoginCampaignBonusPresenter>(
        curtain, [first = campaigns.begin()->first](auto module) { return module->InitializeAsync(first); });
    co_await sheets->ShowAsync(campaigns);
}

Task<> ShowLoginBonusesAsync(SharedCurtain curtain, LoginBonuses bonuses)
{
    if (bonuses.empty())
        co_return;
    const auto sheet = co_await LoadAsync<LoginBonusPresenter>(
        curtain, [bonuses](auto module) { return module->InitializeAsync(bonuses); });
    co_await sheet->ShowAsync();
    EventTracker::SendEvent("LOGIN_BONUS");
}

Task<> ShowNewMembersAsync(SharedCurtain curtain)
{
    if (TutorialManager::IsTutorial() || !NewMemberAnimationModule::HasPerformance())
        co_return;
    const auto members = co_await LoadAsync<NewMemberAnimationModule>(curtain);
    co_await members->PlayAnimationAsync();
}

Task<> ShowNewSongsAsync(SharedCurtain curtain)
{
    if (TutorialManager::IsTutorial() || !NewReleaseAnimationModule::HasPerformance())
        co_return;
    const auto songs = co_await LoadAsync<NewReleaseAnimationModule>(curtain);
    co_await songs->PlayAnimationAsync();
}

// Plays one animation. If it fails, the error is only logged, so that the player still gets to home.
Task<> PlayOneAsync(std::function<Task<>()> show)
{
    if (const auto shown = co_await Outcome(show()); !shown)
        LOG_ERROR("An animation before the home screen has failed: {}", MessageOf(shown.Error()));
}

Task<> PlayAllAsync(SharedCurtain curtain, LoginBonuses bonuses)
{
    const std::array<std::function<Task<>()>, 4> shows{
        [&] { return ShowCampaignsAsync(curtain, Pick(bonuses, true)); },
        [&] { return ShowLoginBonusesAsync(curtain, Pick(bonuses, false)); },
        [&] { return ShowNewMembersAsync(curtain); },
        [&] { return ShowNewSongsAsync(curtain); },
    };
    for (const auto& show : shows)
        co_await CatchCancel(PlayOneAsync(show));
}

} // namespace

Task<bool> LoginPerformances::PlayAsync(LoginBonuses loginBonuses, bool isOnTheWayToHome)
{
    if (*areSkipped)
        co_return false;
    const auto curtain = std::make_shared<Curtain>();
    // The back key only shows a toast while the animations run. Otherwise it would act on the previous screen, which is
    // still open below them.
    AndroidBackKey::RegisterCallback([] { return false; },
                                     [shows = std::weak_ptr(curtain)] { return shows.expired(); });
    co_await WithInputAsync([&] { return PlayAllAsync(curtain, loginBonuses); });
    if (curtain->IsDown() && isOnTheWayToHome)
        co_await InSceneLoading::ShowAsync(Owner::Program(), CoverOrder);
    co_return curtain->IsDown();
}

void LoginPerformances::Skip()
{
    *areSkipped = true;
}
