#include "framework/adv/commands/ADVObjectCommand.h"
#include "framework/adv/message/ADVMessageManager.h"
#include "framework/adv/view/ADVCharacterManager.h"

namespace Orvel::ADV {

// The commands that create characters from pictures (ADVViewCharacter), and the commands that create and change the
// character icons in message windows.
namespace {

class ADVCommandCreateCharacter : public ADVObjectCommand {
    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("キャラ作成　コマンドを実行");
        Views()->Add(_objectName, Require<ADVCharacterManager>()->Create());
        return {};
    }
};
REGISTER_ADV_COMMAND(ADVCommandCreateCharacter, "キャラ作成");

class ADVCommandSetCharacterIcon : public ADVObjectCommand {
protected:
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("キャラ名", &_characterName);
    }

    Task<> DoCommandAsync() override
    {
        const auto icon = Views()->Get(_objectName).As<ADVViewCharacterIcon>();
        return icon ? Settled(icon->InitializeAsync(ADVCharacterManager::GetCharacterId(_characterName))) : Task<>();
    }

    std::string _characterName;
};
REGISTER_ADV_COMMAND(ADVCommandSetCharacterIcon, "ウインドウアイコン設定");

class ADVCommandCreateCharacterIcon : public ADVCommandSetCharacterIcon {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("ウインドウ名", &_targetName);
        params.Optional("位置", &_positionName);
        params.Optional("キャラ名", &_characterName);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("ウインドウアイコン作成　コマンドを実行");
        const auto window = Views()->Get(_targetName).As<ADVViewMessageWindow>();
        Views()->Add(_objectName, Require<ADVMessageManager>()->CreateCharacterIcon(window));
        co_await Views()->ShowAsync(_objectName, _positionName);
        if (!_characterName.empty())
            co_await ADVCommandSetCharacterIcon::DoCommandAsync();
    }

    std::string _targetName;
    std::string _positionName;
};
REGISTER_ADV_COMMAND(ADVCommandCreateCharacterIcon, "ウインドウアイコン作成");

} // namespace

} // namespace Orvel::ADV
