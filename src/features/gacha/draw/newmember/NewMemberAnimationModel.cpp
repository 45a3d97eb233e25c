#include "features/gacha/draw/newmember/NewMemberAnimationModel.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/sound/players/RodArudizu.h"
#include "features/cards/illust/PremiumCard.h"
#include "features/gacha/draw/GachaAnimationModel.h"
#include "master/cards/CardMaster.h"
#include "shared/Config.h"

NewMemberAnimationModel::NewMemberAnimationModel(int cardId)
    : Card(Shared::Objects::Card::CreatePerfectCard(cardId, CardIllustType::MaxLimitBreak))
{
}

bool NewMemberAnimationModel::HasVoice() const
{
    return GachaAnimationModel::IsHighRarity(Card->Master()->RarityPrimaryKey);
}

std::string NewMemberAnimationModel::AcbName() const
{
    return GachaAnimationModel::AcbNameOf(Card->Id);
}

std::string NewMemberAnimationModel::VoiceDownloadPath() const
{
    return Orvel::Config::Instance().SoundFilePath + "/" + AcbName() + ".acb";
}

const std::shared_ptr<const CueSheet>& NewMemberAnimationModel::Acb()
{
    if (!_acb)
        _acb = Orvel::Sound::RodArudizu::GetOrAddAcb(AcbName());
    return _acb;
}

std::vector<std::string> NewMemberAnimationModel::GetDownloadPaths() const
{
    std::vector<std::string> paths;
    if (HasPremiumCard())
        paths = AssetBundleAssetLoader::Instance()->GetDownloadPaths(fmt::format("premium_card_{:09}", Card->Id));
    paths.push_back(Card->GetCardImagePath());
    return paths;
}

Task<std::shared_ptr<PremiumCardInstance>> NewMemberAnimationModel::LoadAsync()
{
    CardLimitBreakTexture = co_await Card->LoadCardImageAsync();
    if (!HasPremiumCard())
        co_return nullptr;
    const auto premiumCard = PremiumCardManager::GetOrCreate(*Card);
    CardMaxLimitBreakTexture = co_await premiumCard->Scene->LoadAsync();
    premiumCard->Scene->SetActive(false);
    co_return premiumCard;
}
