#include "features/multi/picks/MultiMedleyDifficultySelectPresenter.h"

#include "core/Numbers.h"
#include "engine/text/Label.h"
#include "features/multi/connection/MadeUpRoom.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/music/RandomSongs.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(MultiMedleyDifficultySelectPresenter, MultiDifficultySelectPresenterBase);

Task<> MultiMedleyDifficultySelectPresenter::InitializeAsync(std::vector<int> musicIds, Date deadline)
{
    _holder->Receiver().OnSelectMusic.Subscribe(this, [this](const std::tuple<std::int64_t, int, bool>& pick) {
        const auto& [userId, musicId, isDelegation] = pick;
        if (const Ref<Label> label = At(_isRandomLabels, _holder->GetUserIndex(userId)))
            label->SetText(GetText(isDelegation ? CommonTextType::Random : CommonTextType::Request));
    });
    return MultiDifficultySelectPresenterBase::InitializeAsync(std::move(musicIds), deadline);
}

namespace {

class MultiMedleyDifficultySelectDebugStarter : public DebugStarterBase<MultiMedleyDifficultySelectPresenter> {
    Task<> InitializeAsync(Ref<MultiMedleyDifficultySelectPresenter> screen) override
    {
        MadeUpRoom::CreateRouletteMock(*screen->Holder());
        return screen->InitializeAsync(RandomSongs(Shared::Consts::LiveConsts::MedleyMusicCount),
                                       DateTimeHelper::Now().AddSeconds(40));
    }
};

} // namespace

REGISTER_COMPONENT(MultiMedleyDifficultySelectDebugStarter);
