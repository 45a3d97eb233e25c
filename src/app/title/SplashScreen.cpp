#include "app/title/SplashScreen.h"

#include "app/start/ApplicationManager.h"
#include "app/title/CompanyLogo.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/Image.h"
#include "engine/motion/Sequence.h"
#include "engine/widgets/Button.h"

REGISTER_COMPONENT(CompanyLogo);
REGISTER_COMPONENT(SplashScreen);

namespace {

constexpr float FadeSeconds = 0.5f;
constexpr float ShowSeconds = 1;
constexpr std::string_view SilentCueName = "title_verdani";

} // namespace

Task<std::shared_ptr<SplashScreen::VoicePlayer>> SplashScreen::PlayAsync(std::string acbName)
{
    _acbName = std::move(acbName);
    for (const Ref<CompanyLogo>& company : _companies)
        co_await ShowLogoAsync(company);
    co_await Animate(this, Animated::Alpha(_canvas), 0, FadeSeconds);
    co_return Voice();
}

Task<> SplashScreen::ShowLogoAsync(Ref<CompanyLogo> company)
{
    _image->SetPicture(company->Logo());
    _image->NativeSize();

    const auto call = [this, company] {
        if (company->CallCueName() != SilentCueName)
            Voice()->Play(company->CallCueName());
    };
    Tween showing = Sequence()
                        .Append(Animated::Alpha(_image), 1, FadeSeconds)
                        .Call(call)
                        .Wait(ShowSeconds)
                        .Append(Animated::Alpha(_image), 0, FadeSeconds)
                        .Play(this);
    co_await WhenAny(_button->NextClick(), Task<>(showing));
    showing.SkipToEnd();
}

std::shared_ptr<SplashScreen::VoicePlayer> SplashScreen::Voice()
{
    if (!_voicePlayer) {
        ApplicationManager::InitializeCri();
        _voicePlayer = std::make_shared<VoicePlayer>(_acbName);
    }
    return _voicePlayer;
}
