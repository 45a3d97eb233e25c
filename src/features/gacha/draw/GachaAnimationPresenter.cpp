#include "features/gacha/draw/GachaAnimationPresenter.h"

#include "app/links/ChangeOrGoToTitle.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/caches/TextureCache.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/graphics/TextureImage.h"
#include "engine/graphics/WarmUp.h"
#include "features/gacha/GachaDrawData.h"
#include "features/gacha/GachaResultPresenter.h"
#include "features/gacha/draw/anniversary/GachaAnimationAnniversarySilhouette.h"
#include "features/gacha/draw/reveal/GachaAnimationCardAnimation.h"
#include "features/gacha/draw/reveal/GachaAnimationUnitFlavorAnimation.h"
#include "features/gacha/draw/stage/GachaAnimationPostEffectApplyer.h"
#include "features/gacha/draw/steps/GachaAnimationCommonAnimation.h"
#include "features/gacha/draw/steps/GachaAnimationCountDownAnimation.h"
#include "features/gacha/draw/steps/GachaAnimationNextMemberAnimation.h"
#include "features/gacha/draw/steps/GachaAnimationWhoAreYouAnimation.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/scene/SceneManager.h"
#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(GachaAnimationPresenter, FadeModuleBase)
    .Mark(IgnoreBackSceneAttribute{})
    .Mark(BGMAttribute{"bgm_gacha"});

namespace {

constexpr float FullVolume = 1;
constexpr float VolumeAfterShutDown = 0.7f;
// The skip button does not skip new cards of this rarity or above. It always skips duplicates.
constexpr int LeastUnskippedRarity = 3;
constexpr int RarityOfFlavor = 4;

} // namespace

Task<> GachaAnimationPresenter::InitializeAsync(std::shared_ptr<GachaDrawData> draw)
{
    TextureCache::Instance().ClearAll();
    _gachaDrawData = std::move(draw);
    _models = GachaPerformance::CreateModels(*_gachaDrawData, _rankUpConfigs);
    co_await LoadModelsAsync();
    _allSkipButton->OnClick.Add(this, [this] { _allSkipSource.Cancel(); });
    AndroidBackKey::RegisterClickCallback(_allSkipButton);
    PrepareSteps();
    co_await WarmUpPicturesAsync();
    // `_effectApplyer` is on the node of the camera. This node was inactive until now, because the camera would have
    // drawn pictures that were still being loaded.
    _effectApplyer->SetActive(true);
}

Task<> GachaAnimationPresenter::LoadModelsAsync()
{
    co_await AssetBundleAssetLoader::Instance()->UpdateListAsync();
    std::vector<std::string> paths;
    for (const Model& model : _models)
        std::ranges::copy(model->GetDownloadPaths(), std::back_inserter(paths));
    const auto missing = RevisionManager::Instance()->GetNeedsDownloadFiles(paths);
    if (!missing.empty())
        co_await DownloadModule::DownloadAsync(missing, DownloadModule::WorkerCount, true, {}, MissingFiles::Skip);

    std::vector<Task<>> loads;
    for (const Model& model : _models)
        loads.push_back(model->LoadAsync());
    co_await WhenAll(std::move(loads));
}

void GachaAnimationPresenter::PrepareSteps()
{
    _nextMemberAnimation->PreparePlayable();
    _whoAreYouAnimation->PreparePlayable();
    _anniversarySilhouette->PreparePlayable();
    std::vector<int> rarities;
    for (const Model& model : _models)
        rarities.push_back(model->StartingRarity());
    for (const Ref<GachaAnimationCountDownAnimation>& countDown : _countDownAnimations) {
        countDown->PreparePlayable();
        countDown->SetRarityIds(rarities);
    }
}

// Draws every picture once in advance. Otherwise the animation would stutter whenever a picture appears for the first
// time.
Task<> GachaAnimationPresenter::WarmUpPicturesAsync()
{
    const Ref<Node> pictures = Node::NewInactive("pictures", GetNode());
    for (const Model& model : _models) {
        for (const auto& texture : {model->CharaSilhouette, model->CharaTexture, model->CharaTransparent}) {
            const auto image = Node::New({}, pictures)->Add<TextureImage>();
            image->SetTexture(texture);
            image->GetRect()->SetSize({1, 1});
        }
    }
    co_await WarmUpAsync({GetNode()}, WithInactive);
    pictures->Destroy();
}

// Turns the music up again. The animation may have turned it down, to show a power failure at the end of the
// count-down.
void GachaAnimationPresenter::OnDestroy()
{
    SoundPlayer::BGM().SetVolume(FullVolume);
}

Task<> GachaAnimationPresenter::FinishOpenAsync()
{
    co_await FadeModuleBase::FinishOpenAsync();
    // If the animation fails, go on to the results: the cards are already drawn, and the player must see them.
    if (const auto shown = co_await Outcome(PerformAsync()); !shown)
        Log::Report(shown.Error());
    const auto showResults = [draw = _gachaDrawData](Ref<GachaResultPresenter> results) {
        return results->InitializeAsync(draw);
    };
    ChangeOrGoToTitleAsync(SceneManager::LoadSceneAsync<GachaResultPresenter>(showResults)).Forget();
}

Task<> GachaAnimationPresenter::PerformAsync()
{
    const bool isStageSpecial = GachaPerformance::IsStageSpecial(_models);
    co_await _startAnimations[isStageSpecial]->PlayAsync(_allSkipSource.Token());

    const bool isShutDown = GachaPerformance::IsShutDown(_models, _allSkipSource.IsCancelled());
    if (isShutDown)
        GachaPerformance::PutShutDownCardFirst(_models);
    co_await PlayCountDownAsync(isShutDown, isStageSpecial);
    if (_allSkipSource.IsCancelled())
        SoundPlayer::BGM().Play(SoundPlayer::BGM().CurrentCue().SheetName, 1);

    for (const Model& model : GachaPerformance::Models(_models))
        co_await ShowCardAsync(model, isShutDown && model == _models.front());
}

Task<> GachaAnimationPresenter::PlayCountDownAsync(bool isShutDown, bool isStageSpecial)
{
    const auto type = GachaPerformance::ChooseCountDown(_models, isStageSpecial, isShutDown);
    const Ref<GachaAnimationCountDownAnimation> countDown = _countDownAnimations[int(type)];
    const auto effect = _effectApplyer->Apply(countDown->PostEffect());
    co_await countDown->PlayAsync(_allSkipSource.Token());
}

Task<> GachaAnimationPresenter::ShowCardAsync(Model model, bool isAfterShutDown)
{
    bool isAnnounced = false;
    if (isAfterShutDown)
        SoundPlayer::BGM().SetVolume(VolumeAfterShutDown);
    else if (model->StartingRarity() != RarityMaster::SpecialId)
        isAnnounced = co_await PlayNextMemberAnimation(model);
    if (_allSkipSource.IsCancelled() && (!model->IsNew || model->RarityId < LeastUnskippedRarity))
        co_return;

    _allSkipSource = CancelSource();
    _allSkipButton->SetActive(false);
    if (model->RarityId == RarityOfFlavor)
        co_await PlayFlavorAnimation(model, {});
    else if (model->IsRarest())
        co_await PlayAnniversaryAsync(model, isAnnounced);
    co_await PlayCardAnimation(model, {});
    _allSkipButton->SetActive(true);
}

Task<bool> GachaAnimationPresenter::PlayNextMemberAnimation(Model model)
{
    const bool rises = model->RankUpCount > 0;
    _nextMemberAnimation->SetData(model->StartingRarity(), model->CharaSilhouette, model->IsRarest() && rises);
    co_await _nextMemberAnimation->PlayFirstRarityAsync(_allSkipSource.Token());
    if (rises)
        _allSkipButton->SetActive(false);
    const bool isAnnounced =
        co_await _nextMemberAnimation->PlayRankUpsAsync(model, _effectApplyer, _allSkipSource.Token());
    _nextMemberAnimation->Hide();
    co_return isAnnounced;
}

Task<> GachaAnimationPresenter::PlayFlavorAnimation(Model model, CancelToken token)
{
    const int look = model->Card.Master()->Character()->Unit()->ImageIndex();
    const Ref<GachaAnimationUnitFlavorAnimation> flavor = _flavorAnimations[look];
    flavor->SetData(*model);
    return flavor->PlayAsync(token);
}

Task<> GachaAnimationPresenter::PlayAnniversaryAsync(Model model, bool isAnnounced)
{
    if (!isAnnounced)
        co_await _whoAreYouAnimation->PlayAsync({});
    _anniversarySilhouette->SetData(*model);
    co_await _anniversarySilhouette->PlayAsync({});
}

Task<> GachaAnimationPresenter::PlayCardAnimation(Model model, CancelToken token)
{
    const Ref<GachaAnimationCardAnimation> reveal = _cardAnimations[model->RarityId];
    reveal->SetData(model);
    return reveal->PlayAsync(token);
}
