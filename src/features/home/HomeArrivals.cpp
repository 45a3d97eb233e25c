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

// Waits until no other screen is being loaded, and cancels the task if another screen has replaced home. Without this,
// a notice could open just before the change of screens, and would disappear together with home.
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
    // The functions from HomeNews::Checks() are not queued, but called here every time. If they were queued, each
    // refresh of the open home screen would add them to the queue again.
    for (const auto& check : HomeNews::Checks()) {
        co_await UntilNoScreenChangeAsync(home);
        co_await TellAsync(check);
    }
}
