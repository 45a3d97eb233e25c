#include "features/home/HomeArrivals.h"

#include "core/Log.h"
#include "framework/PerLogin.h"
#include "framework/scene/SceneManager.h"

static PerLogin<std::deque<HomeNews::Notices::value_type>> waiting;

void HomeArrivals::Add(HomeNews::Notices notices)
{
    std::ranges::move(notices, std::back_inserter(*waiting));
}

static Task<> TellAsync(HomeNews::Notices::value_type notice)
{
    if (const auto shown = co_await Outcome(notice()); !shown)
        LOG_ERROR("A notice on the home screen could not be shown: {}", MessageOf(shown.Error()));
}

// While another screen is being loaded, a notice would disappear right after it has opened. So this waits for that
// change. If the other screen does not open, home goes on with its notices. If it does, the task is cancelled.
static Task<> UntilNoScreenChangeAsync(Ref<IModule> home)
{
    // While home itself is opening, it is not the current screen yet. That change is not waited for.
    if (SceneManager::CurrentScene() == home)
        co_await SceneManager::EndOfLoading(Owner::Program());
    if (!home)
        co_await CancelHere();
}

Task<> HomeArrivals::ShowAllAsync(Ref<IModule> home)
{
    if (!IsSwitchedOn)
        co_return;
    for (co_await UntilNoScreenChangeAsync(home); !waiting->empty(); co_await UntilNoScreenChangeAsync(home)) {
        const auto notice = std::move(waiting->front());
        waiting->pop_front();
        co_await TellAsync(notice);
    }
    // These checks do not go into the queue. Otherwise each refresh of the open home screen would queue them again.
    for (const auto& check : HomeNews::Checks()) {
        co_await UntilNoScreenChangeAsync(home);
        co_await TellAsync(check);
    }
}
