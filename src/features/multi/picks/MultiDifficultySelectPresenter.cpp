#include "features/multi/picks/MultiDifficultySelectPresenter.h"

#include "features/multi/connection/MadeUpRoom.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/music/RandomSongs.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(MultiDifficultySelectPresenter, MultiDifficultySelectPresenterBase);

namespace {

class MultiDifficultySelectDebugStarter : public DebugStarterBase<MultiDifficultySelectPresenter> {
    Task<> InitializeAsync(Ref<MultiDifficultySelectPresenter> screen) override
    {
        MadeUpRoom::CreateRouletteMock(*screen->Holder());
        return screen->InitializeAsync(RandomSongs(1), DateTimeHelper::Now().AddSeconds(40));
    }
};

} // namespace

REGISTER_COMPONENT(MultiDifficultySelectDebugStarter);
