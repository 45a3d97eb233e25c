#include "features/story/notices/EpisodeUnlockPopupBase.h"

namespace {

// A free function, because a coroutine of the popup would end when the popup closes.
Task<> AwaitCloseAsync(Task<> closing, std::shared_ptr<bool> leadsAway)
{
    co_await closing;
    if (*leadsAway)
        co_await CancelHere();
}

} // namespace

Task<> EpisodeUnlockPopupBase::SetupAsync(std::function<void()> onTapStory)
{
    const auto leadsAway = std::make_shared<bool>(false);
    return AwaitCloseAsync(AwaitClosingAsync(OpenAsync(std::move(onTapStory), leadsAway)), leadsAway);
}

Task<> EpisodeUnlockPopupBase::OpenAsync(std::function<void()> onTapStory, std::shared_ptr<bool> leadsAway)
{
    SetTitle(CommonTextType::EpisodeUnlock);
    co_await AddCloseButtonAsync();
    co_await AddButtonAsync(CommonTextType::ToStory, [this, leadsAway, onTapStory] {
        *leadsAway = true;
        HideAsync().Forget();
        onTapStory();
    });
    co_await ShowAsync();
}
