#pragma once

#include "framework/appbase/FadeModuleBase.h"
#include "framework/scene/SceneManager.h"

class LiveResultCommonModule;
class MultiConnectionHolderModule;
struct LiveResultData;

// Base of the pages that follow a live: score gauge, score, experience, and one for each event. They share a frame with
// buttons, LiveResultCommonModule. The buttons appear when the page has played its animations and popups, even if one
// of these has failed.
class LiveResultPresenterBase : public FadeModuleBase {
public:
    template <class Page> static Task<> OpenPageAsync(std::shared_ptr<LiveResultData> data)
    {
        return SceneManager::LoadSceneAsync<Page>([data](Ref<Page> page) { return page->InitializeAsync(data); });
    }

    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveResultData> data);
    Task<> FinishOpenAsync() final;

    // The result that all pages show. The screen that opens after the results can read it, and may keep it after this
    // page has been destroyed.
    const std::shared_ptr<LiveResultData>& Data() const { return _data; }
    Ref<MultiConnectionHolderModule> Holder() const { return _holder; }

protected:
    LiveResultPresenterBase() = default;

    virtual Task<> InitializeInternalAsync() = 0;
    // Plays the page's animations and shows its popups.
    virtual Task<> PlayAsync() = 0;
    // Opens the next page. Not called on the last page.
    virtual Task<> OpenNextPageAsync() = 0;
    virtual bool IsLastPage() const = 0;

    // True after a live in a room, even if the connection has been lost since the end of the live. False after a solo
    // live, and when the connection was lost during the live.
    bool IsInRoom() const;

    ModuleField<LiveResultCommonModule> _commonModule{this, "_commonModule"};
    // The connection to the room. Its Client() is null unless the live was played in a room.
    ModuleField<MultiConnectionHolderModule> _holder{this, "_holder"};
    std::shared_ptr<LiveResultData> _data;

private:
    Task<> PlayWhateverHappensAsync();
};
