#include "features/gacha/draw/NewMemberAnimationModule.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundPlayer.h"
#include "features/gacha/draw/newmember/NewMemberCardPerformance.h"
#include "features/home/ShowBeforeHome.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/gacha/GachaMaster.h"

REGISTER_COMPONENT(NewMemberAnimationModule, QZVModuleBase);

namespace {

bool IsRevival(const GachaMaster* gacha)
{
    return gacha->Category == GachaCategory::Revival;
}

} // namespace

// Plays the announcements of all available gachas that have one, even if the player has seen these announcements
// before.
class NewMemberAnimationDebugStarter : public DebugStarterBase<NewMemberAnimationModule> {
protected:
    Task<> AwakeAsync() override
    {
        GachaSaveData saved = GachaSaveData::Load();
        saved.CheckedLoginGachaIDs.clear();
        saved.Save();
        return {};
    }

    Task<> InitializeAsync(Ref<NewMemberAnimationModule> module) override
    {
        ShowBeforeHomeAsync(module, [](auto announcement) { return announcement->PlayAnimationAsync(); }).Forget();
        return {};
    }
};

REGISTER_COMPONENT(NewMemberAnimationDebugStarter);

bool NewMemberAnimationModule::HasPerformance()
{
    return !GachaSaveData::Load().GetNeedLoginPerformanceGachaList().empty();
}

void NewMemberAnimationModule::OnWake()
{
    SoundPlayer::BGM().Play("bgm/bgm_gachatop", 0);
}

Task<> NewMemberAnimationModule::InitializeAsync()
{
    co_await AssetBundleAssetLoader::Instance()->UpdateListAsync(); // GetDownloadPaths() below needs this list
    _gachaSaveData = GachaSaveData::Load();
    std::vector<std::string> paths;
    for (const GachaMaster* gacha : _gachaSaveData.GetNeedLoginPerformanceGachaList()) {
        paths.push_back(GachaMaster::GachaBannerUrl(gacha->Id));
        PerformanceData& performance = _performanceDataList.emplace_back(gacha);
        const auto chosen = gacha->HomeAnimationCards();
        for (const CardMaster* card : chosen.empty() ? gacha->PickUpCards() : chosen) {
            const auto& model = performance.Models.emplace_back(std::make_shared<NewMemberAnimationModel>(card->Id));
            std::ranges::copy(model->GetDownloadPaths(), std::back_inserter(paths));
            if (model->HasVoice())
                paths.push_back(model->VoiceDownloadPath());
        }
    }
    const auto missing = RevisionManager::Instance()->GetNeedsDownloadFiles(paths);
    if (!missing.empty())
        co_await DownloadModule::DownloadAsync(missing, DownloadModule::WorkerCount, /*showUI*/ true, {},
                                               MissingFiles::Skip);
}

Task<> NewMemberAnimationModule::PlayAnimationAsync()
{
    _skipButton->OnClick.Add(this, [this] { _cancellationTokenSource.Cancel(); });
    _skipButton->SetInteractable(true);
    // New gachas and returning gachas are announced in two groups. The group that contains the first gacha of the list
    // comes first.
    const bool beginsWithRevival = !_performanceDataList.empty() && IsRevival(_performanceDataList.front().Gacha);
    co_await PlayGroupAsync(beginsWithRevival);
    co_await PlayGroupAsync(!beginsWithRevival);
    SoundPlayer::BGM().Stop();
}

Task<> NewMemberAnimationModule::PlayGroupAsync(bool isRevival)
{
    std::vector<PerformanceData> group = _performanceDataList;
    std::erase_if(group, [isRevival](const auto& performance) { return IsRevival(performance.Gacha) != isRevival; });
    if (group.empty())
        co_return;

    SoundPlayer::SE().Play(OutgameSE::NewMemberNotice);
    const Ref<ClipPlayer> intro = _introAnimations[isRevival];
    co_await intro->PlayToEnd();
    intro->SetActive(false);
    for (const PerformanceData& performance : group)
        co_await PlayGachaAsync(performance);
}

Task<> NewMemberAnimationModule::PlayGachaAsync(PerformanceData performance)
{
    _gachaSaveData.CheckedLoginGachaIDs.insert(performance.Gacha->Id);
    _gachaSaveData.Save();
    for (const auto& model : performance.Models) {
        co_await _memberAnimation->SetDataAsync(model);
        SoundPlayer::SE().Play(OutgameSE::NewMemberUnitLogo);
        co_await _memberAnimation->PlayFaceAnimationAsync(_cancellationTokenSource.Token());
        SoundPlayer::SE().Play(OutgameSE::NewMemberCardDisplay);
        co_await _memberAnimation->PlayCardAnimationAsync(_cancellationTokenSource.Token());
        SoundPlayer::SE().Stop();
    }
    SoundPlayer::SE().Play(OutgameSE::NewMemberEventLogo);
    co_await _gachaSummeryAnimation->PlayAsync(performance.Gacha, performance.Models, _cancellationTokenSource.Token());
}
