#include "assets/downloads/DownloadModule.h"
#include "engine/motion/Tween.h"
#include "framework/scene/SceneManager.h"

// Shows the download display with a made-up download of twelve seconds.
class DownloadPreviewPresenter : public ModuleBase {
public:
    Task<> FinishOpenAsync() override
    {
        constexpr int TotalSize = 96 << 20;
        const Ref<DownloadModule> display = co_await SceneManager::LoadModuleAsync<DownloadModule>();
        const auto show = [display](int arrivedSize) { display->ShowProgress(arrivedSize, TotalSize); };
        Animate(display.Get(), Animated::From(0, show), TotalSize, 12, {.ease = Ease::Linear});
    }
};

REGISTER_COMPONENT(DownloadPreviewPresenter, ModuleBase);
