#include "framework/adv/commands/ADVCommandSetCharacterParameter.h"

#include "framework/adv/view/ADVCharacterManager.h"

namespace Orvel::ADV {

REGISTER_ADV_COMMAND(ADVCommandSetCharacterParameter, "キャラ表情");

void ADVCommandSetCharacterParameter::DeclareParameters(ADVCommandParams& params)
{
    ADVObjectCommand::DeclareParameters(params);
    params.Required("キャラ名", &_param.characterName);
    params.Optional("体", &_param.bodyId);
    params.Optional("顔", &_param.faceName);
}

Task<> ADVCommandSetCharacterParameter::DoCommandAsync()
{
    ADVDebugLog::Log("キャラ表情　コマンドを実行");
    const auto character = Views()->Get(_objectName).As<ADVViewCharacter>();
    return character ? ADVCharacterManager::SetCharacterParameterAsync(character, _param) : Task<>();
}

} // namespace Orvel::ADV
