#include "features/gacha/draw/anniversary/PreviewGachaAnimation.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/downloads/DownloadModule.h"
#include "assets/downloads/RevisionManager.h"
#include "features/gacha/draw/GachaAnimationModel.h"
#include "features/gacha/draw/anniversary/GachaAnimationAnniversarySilhouette.h"
#include "features/gacha/draw/stage/GachaAnimationPostEffectApplyer.h"
#include "features/gacha/draw/steps/GachaAnimationNextMemberAnimation.h"
#include "features/gacha/draw/steps/GachaAnimationWhoAreYouAnimation.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/cards/RarityMaster.h"

REGISTER_COMPONENT(PreviewGachaAnimation, ModuleBase);

Task<> PreviewGachaAnimation::InitializeAsync()
{
    const auto model = std::make_shared<GachaAnimationModel>(_cardId, true);
    for (const Ref<IHasPlayableDirector>& step : GetNode()->FindAll<IHasPlayableDirector>(WithInactive))
        step->PreparePlayable();
    co_await AssetBundleAssetLoader::Instance()->UpdateListAsync();
    const auto missing = RevisionManager::Instance()->GetNeedsDownloadFiles(model->GetDownloadPaths());
    co_await DownloadModule::DownloadAsync(missing, DownloadModule::WorkerCount, true);
    co_await model->LoadAsync();
    PlayForeverAsync(model).Forget();
}

Task<> PreviewGachaAnimation::PlayForeverAsync(std::shared_ptr<GachaAnimationModel> model)
{
    co_await Delay(1);
    for (;;) {
        if (_useColorData)
            model->AnniversaryColorData = AnniversaryColorData();
        if (*_charaSilhouette0)
            model->AnnivCharaTexture0 = _charaSilhouette0;
        if (*_charaSilhouette1)
            model->AnnivCharaTexture1 = _charaSilhouette1;
        if (_playNextMember && _rankUpCount > 0)
            co_await PlayNextMemberAsync(model);
        if (_playWhoAreYou)
            co_await PlayWhoAreYouAsync();
        if (_playSilhouette) {
            _anniversarySilhouette->SetData(*model);
            co_await _anniversarySilhouette->PlayAsync({});
        }
        co_await Delay(std::max(*_repeatInterval, 0.5f));
    }
}

Task<> PreviewGachaAnimation::PlayNextMemberAsync(std::shared_ptr<GachaAnimationModel> model)
{
    model->RankUpCount = _rankUpCount + GachaAnimationModel::RarityBelowAnniversary;
    if (model->StartingRarity() == RarityMaster::SpecialId)
        co_return;
    _nextMember->SetData(model->StartingRarity(), model->CharaSilhouette, model->IsRarest());
    co_await _nextMember->PlayFirstRarityAsync({});
    co_await _nextMember->PlayRankUpsAsync(model, _effectApplyer, {});
    _nextMember->Hide();
}

Task<> PreviewGachaAnimation::PlayWhoAreYouAsync()
{
    const auto effect = _effectApplyer->Apply(_whoAreYou->PostEffect());
    co_await _whoAreYou->PlayAsync({});
}

GachaAnimationCharacterColorData PreviewGachaAnimation::AnniversaryColorData() const
{
    return {_mainColor->ToHex(),       _charaColor->ToHex(), _charaBlackColor->ToHex(),
            _charaWhiteColor->ToHex(), _flareColor->ToHex(), _particleColor->ToHex()};
}

namespace Scenes::Gacha::Animation {

class PreviewGachaAnimationDebugStarter : public DebugStarterBase<PreviewGachaAnimation> {};

REGISTER_COMPONENT(PreviewGachaAnimationDebugStarter);

} // namespace Scenes::Gacha::Animation
