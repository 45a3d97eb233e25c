#include "features/home/loginbonus/LoginBonusPresenter.h"

#include "assets/caches/TextureCache.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/canvas/Canvas.h"
#include "engine/layout/Clone.h"
#include "engine/tasks/Combinators.h"
#include "features/home/ShowBeforeHome.h"
#include "features/mileage/MileageRankIcon.h"
#include "features/navigator/CharacterModule.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/missions/MileageRankExtensions.h"
#include "shared/Player.h"

using Shared::Objects::LoginBonus;

REGISTER_COMPONENT(LoginBonusPresenter, FadeModuleBase);

Task<> LoginBonusPresenter::InitializeAsync(LoginBonuses bonuses)
{
    auto background = TextureCache::Instance().GetOrLoadAsync(
        fmt::format("ondemand/loginBonus/loginBonus_{:04}.jpg", bonuses.begin()->first));
    _noMileageOtherUI->SetActive(true);
    for (const auto& [id, progress] : bonuses)
        ShowCard(LoginBonusMaster::Get(id), progress);
    ShowMileageCharacterAsync().Forget();
    _background->SetTexture(co_await background);
}

void LoginBonusPresenter::ShowCard(const LoginBonusMaster* bonus, const LoginBonus& progress)
{
    const LoginBonusDays days(bonus);
    if (bonus->Type == LoginBonusType::Common) {
        _loginBonusCell->Initialize(days, progress);
    } else if (bonus->Type == LoginBonusType::Subscription) {
        _passBonusCell->Initialize(days, progress);
    } else if (const auto rank = MileageRankExtensions::FromLoginBonusType(bonus->Type)) {
        _mileageBonusCell->Initialize(days, progress);
        _mileageRankIcon->SetRank(*rank);
        _mileageOtherUI->SetActive(true);
        _noMileageOtherUI->SetActive(false);
    }
    if (progress.isGetNow()) {
        const Ref<LoginBonusRewardGetIcon> icon = Clone(_rewardGetIconBase);
        icon->SetData(days.RewardOf(progress.TodaySequence));
        _rewardGetIcons.push_back(icon);
    }
}

Task<> LoginBonusPresenter::ShowMileageCharacterAsync()
{
    const auto card = Player::GetProfileDisplayCard();
    _mileageCharacterImage->SetTexture(
        co_await card->LoadSDImageAsync(Shared::Objects::Card::SDPose::Normal, /*isDj*/ false));
}

Task<> LoginBonusPresenter::ShowAsync()
{
    CancelSource skip;
    OnPress(this, _skipButton, [skip]() mutable { skip.Cancel(); });
    const auto navigator = co_await SceneManager::LoadModuleAsync<CharacterModule>();
    Canvas::Of(*navigator->GetNode())->SetSortingOrder(NavigatorOrder);
    co_await navigator->MoveAsync(Live2DUIPosition::Left);

    // If the character takes long to load, the stamps begin without it.
    const Task<Task<>> arrival = navigator->ShowLoginBonusAsync();
    co_await CatchCancel(WhenAny(arrival, Delay(LongestArrival, skip.Token())));
    const Task<> talk = arrival.IsRunning() ? Task<>() : co_await arrival;
    if (!co_await CatchCancel(PressStampsAsync(talk, skip.Token()))) {
        for (const Ref<LoginBonusCell>& card : Cards())
            card->Skip();
    }
    const Task<> next = _nextButton->NextClick();
    co_await PresentRewardsAsync(skip.Token());
    co_await next;
    SoundPlayer::SE().Play(OutgameSE::OK);
    _rewardGetBackpanel->SetActive(false);
    co_await SceneManager::UnloadModuleAsync(navigator);
}

// Puts the stamps on the cards, waits until the character has finished speaking, and then waits a moment longer. A skip
// during the stamps cancels the task at once. A skip while the character is speaking does not cut the words off: it
// only leaves out the moment after them.
Task<> LoginBonusPresenter::PressStampsAsync(Task<> talk, CancelToken skip)
{
    co_await Delay(FirstStampInterval, skip);
    for (const Ref<LoginBonusCell>& card : Cards()) {
        if (card->NeedAnimate()) {
            co_await Delay(StampInterval, skip);
            card->PlayStamp();
        }
    }
    co_await Delay(StampInterval, skip);
    co_await CatchCancel(talk);
    co_await Delay(VoiceEndInterval, skip);
}

Task<> LoginBonusPresenter::PresentRewardsAsync(CancelToken skip)
{
    _rewardGetBackpanel->SetActive(true);
    for (const Ref<LoginBonusRewardGetIcon>& icon : _rewardGetIcons) {
        icon->PlayAnimation();
        co_await CatchCancel(Delay(GetRewardInterval, skip));
    }
    _skipButton->SetActive(false);
    _nextButton->SetActive(true);
}

std::array<Ref<LoginBonusCell>, 3> LoginBonusPresenter::Cards() const
{
    return {_loginBonusCell, _passBonusCell, _mileageBonusCell};
}

// Shows the sheets of three login bonuses, each with a new stamp.
class LoginBonusDebugStarter : public DebugStarterBase<LoginBonusPresenter> {
    Task<> InitializeAsync(Ref<LoginBonusPresenter> screen) override
    {
        ShowBeforeHomeAsync(screen, [](auto sheet) { return sheet->ShowAsync(); }).Forget();
        return screen->InitializeAsync({{1, {2, 1}}, {2, {1, 0}}, {4, {4, 3}}});
    }
};

REGISTER_COMPONENT(LoginBonusDebugStarter);
