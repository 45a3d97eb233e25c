#include "core/Strings.h"
#include "engine/canvas/CanvasGroup.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVTable.h"
#include "framework/adv/commands/ADVCommandBackgroundImage.h"
#include "framework/adv/commands/ADVObjectCommand.h"
#include "framework/adv/message/ADVMessageManager.h"
#include "framework/adv/view/ADVEffectManagerQZV.h"
#include "framework/adv/view/ADVFadeManager.h"
#include "framework/adv/view/ADVViewBackgroundQZV.h"

namespace Orvel::ADV {

// Commands that are specific to this game. Most of them change the whole screen. Fades of the screen, shakes and films
// (effects over the whole stage) take their full time even while the player skips.
namespace {

// Shows a background picture or the illustration of a card. An illustration is named "card_chara_<card id>_<0 or 1>".
// With 1, it is the illustration that the card has after its limit break.
class ADVCommandBackgroundImageQZV : public ADVCommandBackgroundImage {
    static constexpr const char* CardMark = "card_chara_";

    void Initialize() override
    {
        if (!_backgroundName.contains(CardMark))
            return;
        const std::vector<std::string> pieces = Split(_backgroundName, '_');
        const std::optional<int> id = pieces.size() > 2 ? ParseInt(pieces[2]) : std::nullopt;
        if (!id)
            return;
        if (pieces.size() < 4)
            throw ADVScriptError(Place, "The name of a card's picture must end in _0 or _1: " + _backgroundName);
        _card = std::make_shared<::Shared::Objects::Card>();
        _card->Id = *id;
        _card->IllustType = pieces[3] == "0" ? CardIllustType::Normal : CardIllustType::LimitBreak;
    }

    std::string GetResourcePath() const override
    {
        return _backgroundName.contains(CardMark) ? "ondemand/card_chara/" + _backgroundName + ".jpg"
                                                  : ADVCommandBackgroundImage::GetResourcePath();
    }

    Task<> DoCommandAsync() override
    {
        Require<ADVViewBackgroundQZV>()->Card = _card;
        return ADVCommandBackgroundImage::DoCommandAsync();
    }

    std::shared_ptr<::Shared::Objects::Card> _card;
};
REGISTER_ADV_COMMAND(ADVCommandBackgroundImageQZV, "背景QZV");

template <FadeType Type> class FadeCommand : public ADVCommandBase, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        params.Required(Positional, &_transitionColor);
        params.Optional("フェード", &_fadeTime);
        params.Optional("終了待ち", &_waitFinish);
    }

    Task<> DoCommandAsync() override
    {
        Task<> fade = Require<ADVFadeManager>()->FadeAsync(Type, _transitionColor, _fadeTime);
        return _waitFinish ? fade : Task<>();
    }

    std::string _transitionColor;
    float _fadeTime = 0.2f;
    int _waitFinish = 1;
};
// The names refer to the coloured layer that covers the stage, not to the stage itself: フェードイン fades this layer
// in, and so hides the stage.
using ADVCommandFadeIn = FadeCommand<FadeType::FadeIn>;
using ADVCommandFadeOut = FadeCommand<FadeType::FadeOut>;
REGISTER_ADV_COMMAND(ADVCommandFadeIn, "フェードイン");
REGISTER_ADV_COMMAND(ADVCommandFadeOut, "フェードアウト");

class ADVCommandHideEffect : public ADVObjectCommand, public IADVSubCommand {
protected:
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("フェード", &_fadeTime);
        params.Optional("終了待ち", &_waitFinish);
    }

    Task<> DoCommandAsync() override
    {
        const std::string* path = ADVTable::Effect().Find(_objectName);
        if (!path) {
            ADVDebugLog::LogError("「" + _objectName
                                  + "」フィルムが定義されていません。effect_tableファイルにて定義してください。");
            return {};
        }
        Task<> change = ChangeAsync(*path);
        return _waitFinish ? change : Task<>();
    }

    virtual Task<> ChangeAsync(const std::string& path) const
    {
        return Require<ADVEffectManagerQZV>()->HideEffectAsync(path, _fadeTime);
    }

    float _fadeTime = ADVEffectManagerQZV::DefaultFadeTime;
    int _waitFinish = 0;
};
REGISTER_ADV_COMMAND(ADVCommandHideEffect, "画面フィルム非表示");

class ADVCommandShowEffect : public ADVCommandHideEffect {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVCommandHideEffect::DeclareParameters(params);
        params.Required("レイヤー", &_layer);
    }

    Task<> ChangeAsync(const std::string& path) const override
    {
        for (const ADVEffectLayer layer : EnumValues<ADVEffectLayer>()) {
            if (EnumText(layer) == _layer)
                return Require<ADVEffectManagerQZV>()->ShowEffectAsync(path, layer, _fadeTime);
        }
        throw ADVScriptError(Place, "「" + _layer + "」レイヤーが定義されていません！");
    }

    std::string _layer;
};
REGISTER_ADV_COMMAND(ADVCommandShowEffect, "画面フィルム表示");

class ADVCommandHideMessageWindow : public ADVObjectCommand, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("フェード", &_fade);
    }

    Task<> DoCommandAsync() override
    {
        co_await Views()->FadeAsync(_objectName, FadeType::FadeOut, _fade ? AtViewSpeed(0.3f) : 0);
        // The window has faded out, and now becomes inactive. Its opacity is restored, because the next message
        // activates the window, but does not change its opacity.
        if (const auto window = Views()->Get(_objectName)) {
            window->SetActive(false);
            if (const auto group = window->GetNode()->Get<CanvasGroup>())
                group->SetAlpha(1);
        }
        if (const auto target = Require<ADVMessageManager>()->TargetWindow()) {
            target->Clear();
            target->ClearSpeaker();
        }
    }

    int _fade = 1;
};
REGISTER_ADV_COMMAND(ADVCommandHideMessageWindow, "ウインドウ非表示");

class ADVCommandShakeQZV : public ADVObjectCommand, public IADVSubCommand {
    void DeclareParameters(ADVCommandParams& params) override
    {
        ADVObjectCommand::DeclareParameters(params);
        params.Optional("時間", &_duration);
        params.Optional("幅", &_strength);
        params.Optional("回数", &_vibrato);
    }

    Task<> DoCommandAsync() override
    {
        return ForEachTarget(_objectName, [this](const std::string& name) {
            const auto view = Views()->Get(name);
            return view ? view->ShakeBodyAsync(_strength, _duration, _vibrato) : Task<>();
        });
    }

    float _duration = 0.24f;
    float _strength = 50;
    int _vibrato = 50;
};
REGISTER_ADV_COMMAND(ADVCommandShakeQZV, "ゆれ");

} // namespace

} // namespace Orvel::ADV
