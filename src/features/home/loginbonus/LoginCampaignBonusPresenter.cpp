#include "features/home/loginbonus/LoginCampaignBonusPresenter.h"

#include "assets/caches/TextureCache.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/layout/Clone.h"
#include "engine/motion/Tween.h"
#include "features/home/ShowBeforeHome.h"
#include "features/publisher/VerdaniSystem.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "master/missions/LoginBonusMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/items/RewardListPopup.h"

REGISTER_COMPONENT(LoginCampaignBonusView);
REGISTER_COMPONENT(LoginCampaignBonusPresenter, FadeModuleBase);

namespace {

Vector2 PointOf(const std::vector<int>& position)
{
    return {static_cast<float>(position.at(0)), static_cast<float>(position.at(1))};
}

TextureTask LoadPictureAsync(const std::string& file)
{
    return TextureCache::Instance().GetOrLoadAsync("ondemand/loginBonus/" + file);
}

} // namespace

Task<> LoginCampaignBonusView::ShowBackgroundAsync(const LoginBonusMaster* bonus)
{
    const bool isNamed = !bonus->BackgroundImage.empty();
    _background->SetTexture(
        co_await LoadPictureAsync(isNamed ? bonus->BackgroundImage : fmt::format("loginBonus_{:04}.jpg", bonus->Id)));

    _foreground->SetActive(!bonus->ForegroundImage.empty());
    if (!bonus->ForegroundImage.empty())
        _foreground->SetTexture(co_await LoadPictureAsync(bonus->ForegroundImage));

    _period->SetActive(!bonus->DatePositions.empty());
    if (!bonus->DatePositions.empty()) {
        _period->GetRect()->SetPosition(PointOf(bonus->DatePositions));
        _period->SetText(DateTexts::Period(bonus->StartDate, bonus->EndDate));
    }
}

Task<> LoginCampaignBonusView::UpdateAsync(const LoginBonusMaster* bonus,
                                           std::vector<const LoginBonusItemMaster*> items, CancelToken token)
{
    for (const Ref<ClipPlayer>& stamp : std::exchange(_stamps, {}))
        stamp->GetNode()->Destroy();
    co_await ShowBackgroundAsync(bonus);
    for (const LoginBonusItemMaster* item : items) {
        const Ref<ClipPlayer> stamp = _stamps.emplace_back(Clone(_getStampBase));
        stamp->GetRect()->SetPosition(PointOf(item->Positions));
        stamp->SetActive(item != items.back());
    }
    co_await CatchCancel(_stamps.back()->PlayToEnd({}, token));
}

Task<> LoginCampaignBonusPresenter::InitializeAsync(int loginBonusId)
{
    co_await _view->ShowBackgroundAsync(LoginBonusMaster::Get(loginBonusId));
    VerdaniSystem::SendTrace(this, VerdaniSystem::VerdaniTrace()).Forget();
}

Task<> LoginCampaignBonusPresenter::ShowAsync(OrderedMap<int, Shared::Objects::LoginBonus> bonuses)
{
    OnPress(this, _skipButton, [this] { _skip.Cancel(); });
    for (const auto& [id, progress] : bonuses)
        co_await ShowSheetAsync(LoginBonusMaster::Get(id), progress.TodaySequence);
}

Task<> LoginCampaignBonusPresenter::ShowSheetAsync(const LoginBonusMaster* bonus, int today)
{
    const auto items = LoginBonusItemMaster::Where([=](const LoginBonusItemMaster* item) {
        return item->LoginBonusPrimaryKey == bonus->Id && item->Sequence <= today;
    });
    if (items.empty())
        co_return;
    co_await _view->UpdateAsync(bonus, items, _skip.Token());
    RewardListPopup::Rewards rewards;
    for (const RewardMaster* reward : items.back()->Rewards())
        rewards.push_back(reward->ToReward());
    co_await RewardListPopup::ShowAsync(CommonTextType::ReceiveComplete, CommonTextType::ReceivedPresents, rewards);
    co_await AwaitTapAsync();
}

Task<> LoginCampaignBonusPresenter::AwaitTapAsync()
{
    constexpr float FadeSeconds = 0.4f;
    Animate(this, Animated::Alpha(_tapToNextCanvasGroup), 1, FadeSeconds);
    _tapToNextAnimation->Play();
    // Waits for a tap anywhere, or for a click on the button, which players can also press with the keyboard.
    co_await Race(Until(this, [] { return Pointer::Released(); }), _skipButton->NextClick());
    _tapToNextAnimation->Stop();
    _tapToNextCanvasGroup->SetAlpha(0);
}

class LoginCampaignBonusDebugStarter : public DebugStarterBase<LoginCampaignBonusPresenter> {
    Task<> InitializeAsync(Ref<LoginCampaignBonusPresenter> screen) override
    {
        static constexpr int Campaign = 10;
        ShowBeforeHomeAsync(screen, [](auto sheets) {
            return sheets->ShowAsync({{Campaign, {.TodaySequence = 3, .BeforeSequence = 2}}});
        }).Forget();
        return screen->InitializeAsync(Campaign);
    }
};

REGISTER_COMPONENT(LoginCampaignBonusDebugStarter);
