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

// A player who is on the way to another screen would see no more of it than a flash.
static bool HasSetOut(int journey)
{
    return SceneManager::Journeys() != journey;
}

Task<> HomeArrivals::ShowAllAsync()
{
    if (!IsSwitchedOn)
        co_return;
    const int journey = SceneManager::Journeys();
    while (!waiting->empty()) {
        if (HasSetOut(journey))
            co_await CancelHere();
        const auto notice = std::move(waiting->front());
        waiting->pop_front();
        co_await TellAsync(notice);
    }
    // These are not queued, or each refresh of the open home would queue them again.
    for (const auto& check : HomeShare::Checks()) {
        if (HasSetOut(journey))
            co_await CancelHere();
        co_await TellAsync(check);
    }
}
