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

// Waits until no other screen is being loaded, because a notice would disappear together with the home screen right
// after it has opened. If the other screen does not open, home goes on with its notices. If it opens, the task is
// cancelled.
static Task<> UntilNoScreenChangeAsync(Ref<IModule> home)
{
    // If home is not the current screen yet, it is home itself that is being loaded. There is no need to wait for that.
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
    // The functions from HomeNews::Checks() are called every time, without going through the queue. Otherwise each
    // refresh of the open home screen would queue them again.
    for (const auto& check : HomeNews::Checks()) {
        co_await UntilNoScreenChangeAsync(home);
        co_await TellAsync(check);
    }
}
