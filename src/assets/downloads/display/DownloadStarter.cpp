#include "assets/downloads/DownloadModule.h"
#include "engine/motion/Tween.h"
#include "framework/scene/DebugStarterBase.h"

namespace {

// Plays a made-up download of twelve seconds.
class DownloadStarter : public DebugStarterBase<DownloadModule> {
    Task<> InitializeAsync(Ref<DownloadModule> module) override
    {
        constexpr int TotalSize = 96 << 20;
        const auto show = [module](int arrivedSize) { module->ShowProgress(arrivedSize, TotalSize); };
        Animate(this, Animated::From(0, show), TotalSize, 12, {.ease = Ease::Linear});
        return {};
    }
};

REGISTER_COMPONENT(DownloadStarter);

} // namespace
