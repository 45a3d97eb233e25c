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

// The player already has the rewards that the page shows. So when a picture or popup fails, the error is only logged,
// and the player can still go on.
Task<> LiveResultPresenterBase::PlayWhateverHappensAsync()
{
    // The buttons are disabled until the page has played. Leaving earlier would skip its remaining popups, or make them
    // appear over the next screen.
    _canvasGroup->SetInteractable(false);
    const OnExit letLeave([this] { _canvasGroup->SetInteractable(true); });
    try {
        co_await PlayAsync();
        co_await FadeModuleBase::FinishOpenAsync();
    } catch (const std::exception& error) {
        LOG_ERROR("A page of the results has failed, and is skipped: {}", error.what());
    }
}
