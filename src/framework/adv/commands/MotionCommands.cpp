#include "core/Enum.h"
#include "core/Strings.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/commands/ADVObjectCommand.h"
#include "framework/adv/view/ADVCharacterManager.h"

namespace Orvel::ADV {

// The commands that show, hide and move objects on the stage.
namespace {

class ADVCommandShowObject : public ADVObjectCommand, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("対象", &_objectType);
        params.Optional("位置", &_position);
        params.Optional("フェード", &_fade);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("表示　コマンドを実行");
        if (_objectType == "キャラ")
            ADVCharacterManager::ResetSpeakerBrightness(Views()->GetAll<ADVViewCharacter>());
        return Views()->ShowAsync(_objectName, _position, std::abs(AtViewSpeed(static_cast<float>(_fade))) >= 1);
    }

    std::string _objectType;
    std::string _position;
    int _fade = 0;
};
REGISTER_ADV_COMMAND(ADVCommandShowObject, "表示");

class ADVCommandHideObject : public ADVObjectCommand, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("フェード", &_fade);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("消　コマンドを実行");
        ADVDebugLog::Log("Hide " + _objectName);
        _cancelAction = [this] { return HideAsync(false); };
        return HideAsync(_fade != 0);
    }

    Task<> HideAsync(bool fades) const
    {
        return ForEachTarget(_objectName, [&](const std::string& name) { return Views()->HideAsync(name, fades); });
    }

    int _fade = 0;
};
REGISTER_ADV_COMMAND(ADVCommandHideObject, "消");

class ADVCommandMoveObject : public ADVObjectCommand, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("From", &_from);
        params.Optional("To", &_to);
        params.Optional("位置", &_positionName);
        params.Optional("時間", &_duration);
        params.Optional("フェード", &_fadeTypeParam);
        params.Optional("Ease", &_easeType);
    }

    void Initialize() override
    {
        if (_fadeTypeParam == "フェードイン")
            _fadeType = FadeType::FadeIn;
        else if (_fadeTypeParam == "フェードアウト")
            _fadeType = FadeType::FadeOut;
        const int number = ParseInt(_easeType).value_or(-1);
        const bool isNumbered = number >= 0 && number <= std::to_underlying(Ease::InOutFlash);
        _ease = isNumbered ? static_cast<Ease>(number) : ParseEnum<Ease>(_easeType).value_or(Ease::Unset);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("移動　コマンドを実行");
        _cancelAction = [this] { return MoveAsync(0, 0); };
        return MoveAsync(_from, AtViewSpeed(_duration));
    }

    Task<> MoveAsync(float from, float duration) const
    {
        Task<> move = _positionName.empty() ? Views()->MoveAsync(_objectName, from, _to, _ease, duration)
                                            : Views()->MoveAsync(_objectName, _positionName, _ease, duration);
        if (_fadeType == FadeType::None)
            return move;
        return WhenAll(move, Views()->FadeAsync(_objectName, _fadeType, duration));
    }

    float _from = 0;
    float _to = 0;
    std::string _positionName;
    float _duration = 0;
    std::string _fadeTypeParam;
    std::string _easeType;
    FadeType _fadeType = FadeType::None;
    Ease _ease = Ease::Unset;
};
REGISTER_ADV_COMMAND(ADVCommandMoveObject, "移動");

class ADVCommandShake : public ADVObjectCommand, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("大きさ", &_power);
        params.Required("時間", &_duration);
        params.Optional("ループ", &_loop);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("ジェイク　コマンドを実行");
        const float duration = AtViewSpeed(_duration);
        _cancelAction = [this, duration] { return ShakeAsync(_loop ? duration : 0); };
        return ShakeAsync(duration);
    }

    Task<> ShakeAsync(float duration) const
    {
        return ForEachTarget(_objectName, [&](const std::string& name) {
            return Views()->ShakeAsync(name, _power, duration, _loop != 0);
        });
    }

    float _power = 0;
    float _duration = 0;
    int _loop = 0;
};
REGISTER_ADV_COMMAND(ADVCommandShake, "シェイク");

class ADVCommandWatch : public ADVObjectCommand, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("倍率", &_scale);
        params.Required("時間", &_duration);
        params.Optional("固定", &_fix);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("注目　コマンドを実行");
        _cancelAction = [this] { return ScaleAsync(0); };
        return ScaleAsync(AtViewSpeed(_duration));
    }

    Task<> ScaleAsync(float duration) const
    {
        return Views()->ChangeScaleToBodyAsync(_objectName, _scale, duration, _fix != 0);
    }

    float _scale = 0;
    float _duration = 0;
    int _fix = 0;
};
REGISTER_ADV_COMMAND(ADVCommandWatch, "注目");

class ADVCommandJump : public ADVObjectCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("ジャンプ力", &_power);
        params.Required("回数", &_count);
        params.Required("時間", &_duration);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("ジャンプ　コマンドを実行");
        return ForEachTarget(_objectName, [this](const std::string& name) {
            return Views()->JumpAsync(name, _power, _count, AtViewSpeed(_duration));
        });
    }

    float _power = 0;
    int _count = 0;
    float _duration = 0;
};
REGISTER_ADV_COMMAND(ADVCommandJump, "ジャンプ");

} // namespace

} // namespace Orvel::ADV
