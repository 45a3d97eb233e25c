#include "live/result/LiveResultPresenterBase.h"

#include "core/Log.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "live/result/LiveResultCommonModule.h"
#include "live/result/LiveResultData.h"

REGISTER_COMPONENT(LiveResultPresenterBase, FadeModuleBase);

Task<> LiveResultPresenterBase::InitializeAsync(std::shared_ptr<LiveResultData> data)
{
    _data = std::move(data);
    _commonModule->SetData(*_data);
    return InitializeInternalAsync();
}

Task<> LiveResultPresenterBase::FinishOpenAsync()
{
    co_await CatchCancel(PlayWhateverHappensAsync());
    if (IsLastPage())
        _commonModule->ShowBackButtons(_data);
    else
        _commonModule->OnTapNext(this, [this] { return OpenNextPageAsync(); });
    co_await _commonModule->ShowNextAsync();
}

bool LiveResultPresenterBase::IsInRoom() const
{
    return _data->MultiScore && _holder->Client();
}

// Plays the page. When a picture or popup fails, the error is only logged, and the player can go on. The player already
// has the rewards that the page shows.
Task<> LiveResultPresenterBase::PlayWhateverHappensAsync()
{
    // The buttons are disabled while the page plays. If the player left earlier, the remaining popups would be skipped,
    // or would appear over the next screen.
    _canvasGroup->SetInteractable(false);
    const OnExit letLeave([this] { _canvasGroup->SetInteractable(true); });
    try {
        co_await PlayAsync();
        co_await FadeModuleBase::FinishOpenAsync();
    } catch (const std::exception& error) {
        LOG_ERROR("A page of the results has failed, and is skipped: {}", error.what());
    }
}
