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
    co_await Quietly(PlayWhateverHappensAsync());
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

// The rewards are the player's already; a picture or a popup that fails must not lock them in.
Task<> LiveResultPresenterBase::PlayWhateverHappensAsync()
{
    // Who left in the middle would miss the rest, or find its popups over the next screen.
    _canvasGroup->SetInteractable(false);
    const OnExit letLeave([this] { _canvasGroup->SetInteractable(true); });
    try {
        co_await PlayAsync();
        co_await FadeModuleBase::FinishOpenAsync();
    } catch (const std::exception& error) {
        LOG_ERROR("A result page was cut short: {}", error.what());
    }
}
