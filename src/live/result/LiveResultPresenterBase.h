#pragma once

#include "framework/appbase/FadeModuleBase.h"
#include "framework/scene/SceneManager.h"

class LiveResultCommonModule;
class MultiConnectionHolderModule;
struct LiveResultData;

// Base of the pages that follow a live: score gauge, score, experience, and one for each event. They share one frame,
// LiveResultCommonModule. Its buttons appear when the page's animations and popups are over, or when one of them has
// failed.
class LiveResultPresenterBase : public FadeModuleBase {
public:
    template <class Page> static Task<> OpenPageAsync(std::shared_ptr<LiveResultData> data)
    {
        return SceneManager::LoadSceneAsync<Page>([data](Ref<Page> page) { return page->InitializeAsync(data); });
    }

    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveResultData> data);
    Task<> FinishOpenAsync() final;

    // For the screen to which the player returns. That screen may keep the data after this page is gone.
    const std::shared_ptr<LiveResultData>& Data() const { return _data; }
    Ref<MultiConnectionHolderModule> Holder() const { return _holder; }

protected:
    LiveResultPresenterBase() = default;

    virtual Task<> InitializeInternalAsync() = 0;
    // Plays the page's animations and shows its popups.
    virtual Task<> PlayAsync() = 0;
    // Opens the page that follows; not called on the last one.
    virtual Task<> OpenNextPageAsync() = 0;
    virtual bool IsLastPage() const = 0;

    // Whether the player has finished a room's live together with the room. False when the connection was lost during
    // the live and the player finished alone.
    bool IsInRoom() const;

    ModuleField<LiveResultCommonModule> _commonModule{this, "_commonModule"};
    // Its Client() is null unless the live was played in a room.
    ModuleField<MultiConnectionHolderModule> _holder{this, "_holder"};
    std::shared_ptr<LiveResultData> _data;

private:
    Task<> PlayWhateverHappensAsync();
};
