#include "framework/adv/ADVFolderPath.h"
#include "framework/adv/ADVTable.h"
#include "framework/adv/commands/ADVObjectCommand.h"
#include "framework/adv/message/ADVMessageManager.h"
#include "framework/adv/view/ADVCharacterManager.h"

namespace Orvel::ADV {

// The commands that create and choose message windows, set the speaker of the next messages, and show titles.
namespace {

class ADVCommandCreateWindow : public ADVObjectCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("Prefab名", &_templateName);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("ウインドウ作成　コマンドを実行");
        ADVDebugLog::Log("Create Window: " + _objectName);
        const auto window = co_await Require<ADVMessageManager>()->CreateWindowAsync(_templateName);
        Views()->Add(_objectName, window);
    }

    std::string _templateName;
};
REGISTER_ADV_COMMAND(ADVCommandCreateWindow, "ウインドウ作成");

class ADVCommandSetTargetWindow : public ADVObjectCommand {
    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("再生ウインドウ　コマンドを実行");
        ADVDebugLog::Log("Set Message Window " + _objectName);
        Require<ADVMessageManager>()->SetTargetWindow(Views()->Get(_objectName).As<ADVViewMessageWindow>());
        return {};
    }
};
REGISTER_ADV_COMMAND(ADVCommandSetTargetWindow, "再生ウインドウ");

class ADVCommandSpeaker : public ADVCommandBase, public IADVSubCommand, public IADVResourceRequiredCommand {
    void DeclareParameters(ADVCommandParams& params) override { params.Optional(Positional, &_speakerName); }

    std::string GetResourcePath() const override
    {
        return ADVFolderPath::GetCharacterIconPath(ADVTable::ValueOr(ADVTable::CharacterId(), _speakerName, 0));
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("話　コマンドを実行");
        if (!Get<ADVCharacterManager>())
            return {};
        if (const auto messages = Get<ADVMessageManager>())
            messages->UpdateSpeaker(_speakerName, ADVCharacterManager::GetCharacterId(_speakerName));
        ADVCharacterManager::SetSpeakerBrightness(Require<ADVViewObjectManager>()->GetAll<ADVViewCharacter>(),
                                                  _speakerName);
        return {};
    }

    std::string _speakerName;
};
REGISTER_ADV_COMMAND(ADVCommandSpeaker, "話");

class ADVCommandTitle : public ADVCommandBase {
    virtual bool IsMain() const { return true; }
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &_title); }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("タイトル　コマンドを実行");
        const auto messages = Get<ADVMessageManager>();
        if (!messages)
            return {};
        messages->Hide();
        return messages->ShowTitleAsync(_title, IsMain());
    }

    std::string _title;
};
REGISTER_ADV_COMMAND(ADVCommandTitle, "タイトル");

class ADVCommandSubTitle : public ADVCommandTitle {
    bool IsMain() const override { return false; }
};
REGISTER_ADV_COMMAND(ADVCommandSubTitle, "サブタイトル");

} // namespace

} // namespace Orvel::ADV
