#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/commands/ADVCommandBackgroundImage.h"
#include "framework/adv/commands/ADVObjectCommand.h"
#include "framework/adv/view/ADVBackgroundImageManager.h"
#include "framework/adv/view/ADVEffectManager.h"
#include "framework/adv/view/ADVForegroundImageManager.h"
#include "framework/adv/view/ADVItemManager.h"
#include "framework/adv/view/ADVMiddlegroundImageManager.h"

namespace Orvel::ADV {

// The commands for plain-coloured backgrounds, for the coloured layers behind and in front of the characters, and for
// items and effects.
namespace {

class ADVCommandBackgroundColor : public ADVCommandBase, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        params.Required(Positional, &_colorStr);
        params.Optional("時間", &_duration);
    }

    void Initialize() override
    {
        const std::optional<Color> color = ParseColor(_colorStr);
        if (!color)
            ADVDebugLog::LogError(Place.ToString() + ": This is not a colour: " + _colorStr);
        _color = color.value_or(Color::White);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("色背景　コマンドを実行");
        ADVDebugLog::Log(
            fmt::format("Background Color: color:r{}/g{}/b{}/a{}", _color.r, _color.g, _color.b, _color.a));
        const auto background = Require<ADVBackgroundImageManager>();
        _cancelAction = [this, background] { return background->ShowColorAsync(_color, 0); };
        return background->ShowColorAsync(_color, AtViewSpeed(_duration));
    }

    std::string _colorStr;
    float _duration = 0;
    Color _color;
};
REGISTER_ADV_COMMAND(ADVCommandBackgroundColor, "色背景");

// Fades the coloured layer behind or in front of the characters. The parameter for a picture is inherited from the
// command 背景. Scripts have to set it, but the picture is not shown.
template <class Manager> class SheetCommand : public ADVCommandBackgroundImage {
    void DeclareParameters(ADVCommandParams& params) override
    {
        params.Required("From", &_from);
        params.Required("To", &_to);
        params.Required("時間", &_duration);
        ADVCommandBackgroundImage::DeclareParameters(params);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log(std::is_same_v<Manager, ADVForegroundImageManager> ? "前景　コマンドを実行"
                                                                            : "中景　コマンドを実行");
        const Ref<Manager> sheet = Require<Manager>();
        _cancelAction = [this, sheet] { return sheet->FadeAsync(_from, _to, 0); };
        return sheet->FadeAsync(_from, _to, AtViewSpeed(_duration));
    }

    float _from = 0;
    float _to = 0;
};
using ADVCommandMiddlegroundImage = SheetCommand<ADVMiddlegroundImageManager>;
using ADVCommandForegroundImage = SheetCommand<ADVForegroundImageManager>;
REGISTER_ADV_COMMAND(ADVCommandMiddlegroundImage, "中景");
REGISTER_ADV_COMMAND(ADVCommandForegroundImage, "前景");

class ADVCommandCreateItem : public ADVObjectCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Required("画像名", &_itemName);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("画面作成　コマンドを実行");
        ADVDebugLog::Log("Create Item: " + _objectName);
        Views()->Add(_objectName, Require<ADVItemManager>()->Create(_itemName));
        return {};
    }

    std::string _itemName;
};
REGISTER_ADV_COMMAND(ADVCommandCreateItem, "画像作成");

class ADVCommandEffect : public ADVCommandBase, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        params.Required(Positional, &_effectTypeNumber);
        params.Required("効果名", &_effectName);
    }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("画面効果　コマンドを実行");
        return Require<ADVEffectManager>()->ShowAsync(static_cast<ADVEffectType>(_effectTypeNumber), _effectName);
    }

    int _effectTypeNumber = 0;
    std::string _effectName;
};
REGISTER_ADV_COMMAND(ADVCommandEffect, "画面効果");

class ADVCommandEffectHide : public ADVCommandBase, public IADVSubCommand {
    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("消画面効果　コマンドを実行");
        if (const auto effects = Get<ADVEffectManager>())
            effects->Hide();
        return {};
    }
};
REGISTER_ADV_COMMAND(ADVCommandEffectHide, "消画面効果");

} // namespace

} // namespace Orvel::ADV
