#include "features/gacha/draw/GachaAnimationModel.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/caches/TextureCache.h"
#include "assets/loaders/AssetLoaderExtensions.h"
#include "assets/loaders/QZVAssetLoader.h"
#include "assets/sound/players/RodArudizu.h"
#include "core/Strings.h"
#include "master/cards/CardMaster.h"
#include "shared/Config.h"

namespace {

std::string NameInLines(const CardMaster& card)
{
    return ToUpper(ReplaceAll(card.Character()->FullNameEnglish, " ", "\n"));
}

} // namespace

GachaAnimationModel::GachaAnimationModel(int cardId, bool isNew)
    : Card{.Id = cardId},
      RarityId(Card.Master()->RarityPrimaryKey),
      IsNew(isNew),
      CharacterName(NameInLines(*Card.Master()))
{
}

bool GachaAnimationModel::IsRarest() const
{
    return RarityId == RarityMaster::SpecialId;
}

std::string GachaAnimationModel::AcbNameOf(int cardId)
{
    return fmt::format("voice/ondemand/gacha/gacha_{:09}", cardId);
}

std::string GachaAnimationModel::CharaSilhouettePath() const
{
    return fmt::format("ondemand/character/gacha_silhouette_{:03}.png", Card.Master()->CharacterPrimaryKey);
}

std::string GachaAnimationModel::AnnivCharaPath(int index) const
{
    return fmt::format("ondemand/gacha/anniv/chara/anniv_chara_{:09}_{}.png", Card.Id, index);
}

std::string GachaAnimationModel::AnnivColorPath() const
{
    return fmt::format("ondemand/gacha/anniv/color/anniv_color_{:03}.json", Card.Master()->CharacterPrimaryKey);
}

std::vector<std::string> GachaAnimationModel::GetDownloadPaths() const
{
    std::vector<std::string> paths{CharaSilhouettePath()};
    if (IsCutOut() || IsRarest())
        std::ranges::copy(AssetBundleAssetLoader::Instance()->GetDownloadPaths(Card.GetTransparentImagePath()),
                          std::back_inserter(paths));
    if (!IsCutOut())
        paths.push_back(Card.GetCardImagePath());
    if (IsHighRarity(RarityId))
        paths.push_back(Orvel::Config::Instance().SoundFilePath + "/" + AcbName() + ".acb");
    if (IsRarest())
        paths.insert(paths.end(), {AnnivCharaPath(0), AnnivCharaPath(1), AnnivColorPath()});
    return paths;
}

Task<> GachaAnimationModel::LoadAsync()
{
    TextureCache& textures = TextureCache::Instance();
    CharaSilhouette = co_await textures.GetOrLoadAsync(CharaSilhouettePath());
    if (IsCutOut())
        CharaTexture = co_await Card.LoadTransparentImageAsync();
    else
        CharaTexture = co_await Card.LoadCardImageAsync();
    if (!IsHighRarity(RarityId))
        co_return;

    Acb = Orvel::Sound::RodArudizu::GetOrAddAcb(AcbName());
    if (!IsRarest())
        co_return;

    AnnivCharaTexture0 = co_await textures.GetOrLoadAsync(AnnivCharaPath(0));
    AnnivCharaTexture1 = co_await textures.GetOrLoadAsync(AnnivCharaPath(1));
    CharaTransparent = co_await Card.LoadTransparentImageAsync();
    const auto colors = co_await Outcome(AssetLoaderExtensions::LoadJsonAsync<GachaAnimationCharacterColorData>(
        QZVAssetLoader::Default(), AnnivColorPath()));
    AnniversaryColorData = colors && *colors ? **colors : GachaAnimationCharacterColorData();
}
