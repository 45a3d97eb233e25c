#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVSoundManager.h"
#include "framework/adv/ADVTable.h"
#include "framework/adv/character/Live2DCharacterManager.h"
#include "framework/adv/commands/ADVCommandParameterDictionary.h"
#include "framework/adv/commands/ADVObjectCommand.h"
#include "framework/adv/message/ADVMessageManager.h"

namespace Orvel::Addons::Live2D {

// The commands for animated characters. Fades and moves of these characters take their full time even while the player
// skips.
namespace {

using namespace ADV;
using Words = ADVCommandParameterDictionary;

constexpr float FadeTime = 0.2f;

// Base of commands that address an animated character by the name under which it was created. Some of these commands
// accept "全部", which means all characters.
class ADVCommandLive2DCharacterBase : public ADVObjectCommand, public IADVSubCommand {
protected:
    static constexpr const char* AllCharacters = "全部";

    struct Placement {
        float x, y;
        Ref<Live2DCharacterController> character;
    };

    bool IsForAll() const { return _objectName == AllCharacters; }
    Ref<Live2DCharacterManager> Manager() const { return Require<Live2DCharacterManager>(); }

    Ref<Live2DCharacterController> Character() const
    {
        if (const auto character = Manager()->GetCharacter(_objectName))
            return character;
        throw ADVScriptError(Place, "There is no moving character " + _objectName);
    }

    // Makes room at the place that `positionName` and `scaleName` describe: fades out the character who is visible
    // there, even if it is the one whom this command is about to move. Returns the coordinates of the place, and the
    // character to move.
    Task<Placement> PrepareChangePositionCommandAsync(std::string positionName, std::string scaleName) const
    {
        const auto manager = Manager();
        const float x = Words::GetCanvasPosX(positionName, manager->CanvasWidth());
        const float y =
            Words::GetCanvasPosY(_objectName, scaleName, manager->CharacterDisplayPositionY(), manager->CanvasHeight());
        if (const auto present = manager->GetCharacterFromPosition(x))
            co_await Settled(present->HideAsync(FadeTime));
        co_return Placement{x, y, Character()};
    }

    virtual Task<> ActAsync() { return {}; }

    // When the character does not exist, for example because its model could not be loaded, the story goes on without
    // it.
    Task<> DoCommandAsync() override
    {
        if (IsForAll() || Manager()->GetCharacter(_objectName))
            return ActAsync();
        ADVDebugLog::LogError(Place.ToString() + ": There is no moving character " + _objectName);
        return {};
    }
};

class ADVCommandShowLive2DCharacter : public ADVCommandLive2DCharacterBase {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("位置", &_moveDst);
        params.Optional("アニメーション", &_animationName);
        params.Optional("拡大度", &_scale);
    }

    Task<> ActAsync() override
    {
        // Ends an earlier move of this character. This must happen before the first `co_await`: after it, another
        // command on the same line may have begun a new move, which must go on.
        Character()->StopMoving();
        const auto [x, y, character] = co_await PrepareChangePositionCommandAsync(_moveDst, _scale);
        character->SetPositionX(x);
        character->SetPositionY(y);
        character->ScaleToAsync(Words::GetScaleValue(_scale), 0, Ease::Linear).Forget();
        character->ShowAsync(FadeTime).Forget();
        character->PlayAnimation(_animationName, false);
    }

    std::string _moveDst;
    std::string _animationName{Live2DCharacterController::DefaultEntry};
    std::string _scale = "ロング";
};
REGISTER_ADV_COMMAND(ADVCommandShowLive2DCharacter, "Live2Dキャラ表示");

class ADVCommandMoveLive2DCharacter : public ADVCommandLive2DCharacterBase {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("位置", &_moveDst);
        params.Optional("速度", &_speed);
        params.Optional("イージング", &_ease);
    }

    Task<> ActAsync() override
    {
        const auto [x, y, character] = co_await PrepareChangePositionCommandAsync(_moveDst, "");
        co_await Settled(character->MoveToAsync(x, Words::GetSpeedValue(_speed), Words::GetEaseEnum(_ease)));
    }

    std::string _moveDst;
    std::string _speed = "中";
    std::string _ease = "線形";
};
REGISTER_ADV_COMMAND(ADVCommandMoveLive2DCharacter, "Live2Dキャラ移動");

class ADVCommandPlayLive2DCharacterAnimation : public ADVCommandLive2DCharacterBase {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("アニメーション", &_animationName);
    }

    Task<> ActAsync() override
    {
        Character()->PlayAnimation(_animationName, false);
        return {};
    }

    std::string _animationName;
};
REGISTER_ADV_COMMAND(ADVCommandPlayLive2DCharacterAnimation, "Live2Dキャラアニメーション");

class ADVCommandPlayLive2DCharacterExpression : public ADVCommandLive2DCharacterBase {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("表情", &_expressionName);
    }

    Task<> ActAsync() override
    {
        Character()->PlayExpression(_expressionName);
        return {};
    }

    std::string _expressionName;
};
REGISTER_ADV_COMMAND(ADVCommandPlayLive2DCharacterExpression, "Live2Dキャラ表情");

class ADVCommandPlayLive2DCharacterVoice : public ADVCommandLive2DCharacterBase {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("キュー名", &_cueName);
        params.Optional("リップシンク", &_lipSyncOn);
    }

    Task<> ActAsync() override
    {
        const auto character = Character();
        const auto messages = Require<ADVMessageManager>();
        if (!ADVPlayParams::Instance().PlayWithoutVoice) {
            messages->AddVoicePlayback(character->PlayVoice(_cueName, _lipSyncOn > 0));
            messages->LastVoiceAction = [earlier = messages->LastVoiceAction, sound = Require<ADVSoundManager>(),
                                         cue = _cueName] {
                if (earlier)
                    earlier();
                sound->PlayLogVoice(cue);
            };
        } else if (_lipSyncOn > 0) {
            const auto speak = [character](bool isSpeaking) {
                if (character)
                    character->SetAutoLipSync(isSpeaking);
            };
            messages->OnStartRunningMessage = [speak] { speak(true); };
            messages->OnMessageShowingCompleted = [speak] { speak(false); };
        }
        return {};
    }

    std::string _cueName;
    int _lipSyncOn = 1;
};
REGISTER_ADV_COMMAND(ADVCommandPlayLive2DCharacterVoice, "Live2Dキャラボイス");

class ADVCommandTintLive2DCharacter : public ADVCommandLive2DCharacterBase {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("フィルム", &_filter);
        params.Optional("顔隠し範囲", &_darkenFaceMaskRange);
        params.Optional("顔隠し境界ぼかし値", &_darkenFaceBorderBlur);
    }

    Task<> ActAsync() override
    {
        const std::string* color = ADVTable::CharacterTint().Find(_filter);
        if (!color) {
            ADVDebugLog::LogError(
                "「" + _filter + "」フィルムが定義されていません。character_tint_tableファイルにて定義してください。");
            return {};
        }
        for (const auto& character : IsForAll() ? Manager()->CharacterControllers() : std::vector{Character()})
            character->CrossFader()->ApplyFilter(_filter, *color, FadeTime, _darkenFaceMaskRange,
                                                 _darkenFaceBorderBlur);
        return {};
    }

    std::string _filter;
    float _darkenFaceMaskRange = 1;
    float _darkenFaceBorderBlur = 0;
};
REGISTER_ADV_COMMAND(ADVCommandTintLive2DCharacter, "Live2Dキャラフィルム");

class ADVCommandHideLive2DCharacter : public ADVCommandLive2DCharacterBase {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("フェード", &_fadeTime);
    }

    Task<> ActAsync() override
    {
        std::vector<Task<>> fades;
        for (const auto& character : IsForAll() ? Manager()->CharacterControllers() : std::vector{Character()})
            fades.push_back(Settled(character->HideAsync(_fadeTime)));
        return WhenAll(std::move(fades));
    }

    float _fadeTime = FadeTime;
};
REGISTER_ADV_COMMAND(ADVCommandHideLive2DCharacter, "Live2Dキャラ非表示");

class ADVCommandRemoveLive2DCharacter : public ADVCommandLive2DCharacterBase {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("フェード", &_fadeTime);
    }

    // When a single character is removed, the script does not wait until it has faded out.
    Task<> DoCommandAsync() override
    {
        if (IsForAll())
            return Settled(Manager()->RemoveAllCharactersAsync(_fadeTime, PlayToken()));
        Manager()->RemoveCharacterAsync(_objectName, _fadeTime).Forget();
        return {};
    }

    float _fadeTime = FadeTime;
};
REGISTER_ADV_COMMAND(ADVCommandRemoveLive2DCharacter, "Live2Dキャラ削除");

} // namespace

} // namespace Orvel::Addons::Live2D
