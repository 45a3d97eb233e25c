#pragma once

#include "framework/appbase/FadeModuleBase.h"
#include "framework/scene/SceneManager.h"

class LiveResultCommonModule;
class MultiConnectionHolderModule;
struct LiveResultData;

// One of the pages that follow a live: score gauge, score, experience, and one for each event. They stand in one frame,
// whose buttons appear when the page has played, and also when that has gone wrong.
class LiveResultPresenterBase : public FadeModuleBase {
public:
    template <class Page> static Task<> OpenPageAsync(std::shared_ptr<LiveResultData> data)
    {
        return SceneManager::LoadSceneAsync<Page>([data](Ref<Page> page) { return page->InitializeAsync(data); });
    }

    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveResultData> data);
    Task<> FinishOpenAsync() final;

    // For the screen to which the player returns, which outlives this one.
    const std::shared_ptr<LiveResultData>& Data() const { return _data; }
    Ref<MultiConnectionHolderModule> Holder() const { return _holder; }

protected:
    LiveResultPresenterBase() = default;

    virtual Task<> InitializeInternalAsync() = 0;
    // What the player watches, and the popups on the way.
    virtual Task<> PlayAsync() = 0;
    // Opens the page that follows; not called on the last one.
    virtual Task<> OpenNextPageAsync() = 0;
    virtual bool IsLastPage() const = 0;

    // Not after a room's live that the player has finished alone.
    bool IsInRoom() const;

    ModuleField<LiveResultCommonModule> _commonModule{this, "_commonModule"};
    // It has a client only after a room's live.
    ModuleField<MultiConnectionHolderModule> _holder{this, "_holder"};
    std::shared_ptr<LiveResultData> _data;

private:
    Task<> PlayWhateverHappensAsync();
};
