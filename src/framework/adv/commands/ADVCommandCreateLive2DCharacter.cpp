#include "framework/adv/commands/ADVCommandCreateLive2DCharacter.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "engine/canvas/CanvasGroup.h"
#include "framework/adv/ADVSoundManager.h"
#include "framework/adv/ADVTable.h"
#include "framework/adv/character/Live2DCharacterManager.h"
#include "master/cards/CardMaster.h"

namespace Orvel::Addons::Live2D {

REGISTER_ADV_COMMAND(ADVCommandCreateLive2DCharacter, "Live2Dキャラ作成");

void ADVCommandCreateLive2DCharacter::DeclareParameters(ADV::ADVCommandParams& params)
{
    ADVObjectCommand::DeclareParameters(params);
    params.Optional("キャラ名", &_templateName);
}

std::string ADVCommandCreateLive2DCharacter::GetResourcePath() const
{
    const auto bundles = AssetBundleAssetLoader::Instance();
    if (!bundles || _templateName.empty() || !bundles->GetIncludedAssetBundle(_templateName))
        return {};
    return bundles->GetDownloadPaths(_templateName).back();
}

Task<> ADVCommandCreateLive2DCharacter::DoCommandAsync()
{
    const auto sound = Require<ADV::ADVSoundManager>();
    const auto character = co_await Require<Live2DCharacterManager>()->CreateCharacterAsync(
        _objectName, _templateName, sound->VoiceCueSheetName(), PlayToken());
    if (!character)
        co_return;
    sound->AddCharacterVoiceController(_objectName, character);

    const Ref<Node> display = character->CrossFader()->CharaDisplay()->GetNode();
    display->GetOrAdd<CanvasGroup>();
    const auto view = display->GetOrAdd<ADV::ADVViewObjectBase>();
    // When the script removes the picture, the model that is drawn into it must be destroyed as well.
    view->OnHide = [model = character->GetNode()] { Destroy(model); };
    Views()->Add(_objectName, view);
}

} // namespace Orvel::Addons::Live2D

namespace Orvel::ADV {

REGISTER_ADV_COMMAND(ADVCommandCreateLive2DCharacterQZV, "Live2Dキャラ作成QZV");

void ADVCommandCreateLive2DCharacterQZV::Initialize()
{
    const int* characterId = ADVTable::CharacterId().Find(_objectName);
    if (!_templateName.empty() || !characterId)
        return;
    const auto isTheirs = [characterId](const CardMaster* card) { return card->CharacterPrimaryKey == *characterId; };
    const auto worn = std::ranges::find_if(ClothCards, isTheirs);
    const CardMaster* card = worn != ClothCards.end() ? *worn : CardMaster::FirstOrDefault(isTheirs);
    if (!card)
        throw ADVScriptError(Place, "Set キャラ名, because there is no card with a costume for " + _objectName);
    _templateName = fmt::format("live2d_card_chara_{:09}", card->GetClothCardId());
}

} // namespace Orvel::ADV
