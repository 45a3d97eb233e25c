#include "features/home/HomeArrivals.h"

#include "core/Log.h"
#include "framework/PerLogin.h"
#include "framework/scene/SceneManager.h"

static PerLogin<std::deque<HomeShare::Notices::value_type>> waiting;

void HomeArrivals::Add(HomeShare::Notices notices)
{
    std::ranges::move(notices, std::back_inserter(*waiting));
}

static Task<> TellAsync(HomeShare::Notices::value_type notice)
{
    if (const auto shown = co_await Outcome(notice()); !shown)
        LOG_ERROR("Home could not tell of something: {}", MessageOf(shown.Error()));
}

// A player who is on the way to another screen would see no more of it than a flash. When that screen does not open,
// home goes on telling.
static Task<> UntilNobodyLeavesAsync(Ref<IModule> home)
{
    // While home itself is opening, it is not the current screen yet.
    if (SceneManager::CurrentScene() == home)
        co_await SceneManager::EndOfLoading(Owner::Program());
    if (!home)
        co_await CancelHere();
}

Task<> HomeArrivals::ShowAllAsync(Ref<IModule> home)
{
    if (!IsSwitchedOn)
        co_return;
    for (co_await UntilNobodyLeavesAsync(home); !waiting->empty(); co_await UntilNobodyLeavesAsync(home)) {
        const auto notice = std::move(waiting->front());
        waiting->pop_front();
        co_await TellAsync(notice);
    }
    // These are not queued, or each refresh of the open home would queue them again.
    for (const auto& check : HomeShare::Checks()) {
        co_await UntilNobodyLeavesAsync(home);
        co_await TellAsync(check);
    }
}
