#include "live/result/event/LiveResultEventPokerModule.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/input/Input.h"
#include "engine/motion/Tween.h"
#include "features/events/poker/EventPokerCardCheckPopup.h"
#include "features/events/poker/EventPokerFoldPopup.h"
#include "features/events/poker/TrumpCard.h"
#include "features/missions/MissionCompletedModule.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/OpenPopup.h"
#include "master/events/PokerMasters.h"
#include "master/missions/MissionMaster.h"
#include "ui/text/RichTextExtensions.h"

using Shared::Logic::EventPoker;
using Shared::Services::EventTrump;

REGISTER_COMPONENT(LiveResultEventPokerModule, FadeModuleBase);

namespace {

constexpr float SecondsBeforeFlip = 0.3f;
constexpr float FlipSeconds = 0.2f;
constexpr float BannerSeconds = 0.4f;
constexpr float BetCountSeconds = 0.3f;
constexpr float SecondsBeforePayout = 0.66f;
constexpr float PayoutSeconds = 0.5f;

} // namespace

std::pair<PokerHandCategory, EventPoker::Cards> LiveResultEventPokerModule::GetHand(const Cards& cards)
{
    const auto [category, hand] = EventPoker::BestHand(cards);
    return {category, EventPoker::WithoutExtraCards(hand, category)};
}

Task<> LiveResultEventPokerModule::InitializeAsync(const EventMaster* master,
                                                   std::shared_ptr<Shared::Services::EventPokerData> eventData,
                                                   bool isSeen)
{
    auto block = InputBlockController::BlockWithUsing();
    _data = std::move(eventData);
    ListenToButtons(master);
    const bool hasNewCard = _data->IsFlipCard && !_data->DrawCards.empty() && !isSeen;
    const auto newHands = hasNewCard ? EventPoker::CalculateCharacterHands(_data->DrawCards)
                                     : std::vector<const PokerCharacterHandMaster*>();
    for (const PokerCharacterHandMaster* hand : newHands)
        _unshownCoins += hand->CoinAmount;

    co_await LayTableAsync(hasNewCard);
    co_await OpenAsync();
    if (!hasNewCard)
        co_return;

    co_await Delay(SecondsBeforeFlip);
    SoundPlayer::SE().Play(OutgameSE::PokerCardOpen);
    co_await _cards[_data->DrawCards.size() - 1]->PlayOpenAnimation(FlipSeconds, false);
    for (const PokerCharacterHandMaster* hand : newHands)
        co_await ShowCharacterHandAsync(hand);

    block.Dispose();
    if (_data->DrawCards.size() == _cards.size())
        co_await ShowdownAsync();
    else
        MissionCompletedModule::NotifyRefType(AchievementNotifyType::PokerHand);
}

// Players can give up their hand as long as the event runs, but not after the last card, because the full hand has
// already been paid out.
void LiveResultEventPokerModule::ListenToButtons(const EventMaster* master)
{
    OnPress(this, _tipsButton, EventPokerHandTipsPopup::ShowPopupAsync);
    _foldButton->SetActive(_data->DrawCards.size() != _cards.size() && master->IsOpeningTerm());
    OnPress(this, _foldButton, [this, master] {
        const auto forgetStake = [data = _data, total = Ref<Label>(_betTotal), now = Ref<Label>(_betNow)] {
            data->ResultGetPoint = 0;
            total->SetNumber(0);
            now->SetText("+0");
        };
        return OpenPopupAsync<EventPokerFoldPopup>(master, std::vector<Ref<TrumpCard>>(_cards), _data,
                                                   std::function<void()>(forgetStake));
    });
}

// Called twice: early by InitializeAsync(), and again by the scene manager. The fade begins at the current opacity,
// otherwise the module would flicker at the second call.
Task<> LiveResultEventPokerModule::OpenAsync()
{
    return Animate(this, Animated::Alpha(_canvasGroup), 1, FadeTime);
}

Task<> LiveResultEventPokerModule::LayTableAsync(bool hasNewCard)
{
    const bool isPaidOut = _data->IsFlipCard && !hasNewCard && _data->DrawCards.size() == _cards.size();
    _betTotal->SetNumber(isPaidOut ? 0 : _data->TotalPoint - _unshownCoins);
    _betNow->SetText(fmt::format("+{}", _data->ResultGetPoint - _unshownCoins));

    const Cards& drawn = _data->DrawCards;
    std::vector<Task<>> figures;
    for (std::size_t index = 0; index < std::min(drawn.size(), _cards.size()); ++index)
        figures.push_back(_cards[index]->SetDataAsync(drawn[index], !hasNewCard || index + 1 < drawn.size()));
    return WhenAll(std::move(figures));
}

Task<> LiveResultEventPokerModule::ShowCharacterHandAsync(const PokerCharacterHandMaster* hand)
{
    _characterHandText->SetText(hand->Name);
    _characterHandCoinText->SetText(fmt::format("BET +{}", hand->CoinAmount));
    _characterHandAnimation->PlayToEnd("BannerIn").Forget();
    co_await Delay(BannerSeconds);

    const Cards& drawn = _data->DrawCards;
    for (const int characterId : hand->CharacterIds)
        _cards[std::ranges::find(drawn, characterId, &EventTrump::CharacterId) - drawn.begin()]
            ->ToggleCharacterHandFrame(true);
    SoundPlayer::SE().Play(OutgameSE::PokerShowdown3);
    const auto raise = [this, hand](Ref<Label> text, int end, std::string prefix) {
        const int before = end - _unshownCoins;
        RichTextExtensions::PlayRaiseDurationTimeAsync(text, before + hand->CoinAmount, before, BetCountSeconds, 1,
                                                       prefix, "", false)
            .Forget();
    };
    raise(_betTotal, _data->TotalPoint, "");
    raise(_betNow, _data->ResultGetPoint, "+");
    _unshownCoins -= hand->CoinAmount;

    // Waits for a tap anywhere. Widgets do not react at this time, because their input is blocked. So the tap is read
    // directly from the input device.
    co_await Until(this, [] { return Pointer::Pressed() || Input::KeyPressed(Key::Enter); });
    for (const Ref<TrumpCard>& card : _cards)
        card->ToggleCharacterHandFrame(false);
    co_await _characterHandAnimation->PlayToEnd("BannerOut");
    _characterHandAnimation->SetActive(false);
}

Task<> LiveResultEventPokerModule::ShowdownAsync()
{
    const Cards& drawn = _data->DrawCards;
    const auto [hand, handCards] = GetHand(drawn);
    std::vector<Task<>> highlights;
    for (const EventTrump& card : handCards)
        highlights.push_back(_cards[std::ranges::find(drawn, card) - drawn.begin()]->PlayHighlightAnimationAsync());
    co_await WhenAll(std::move(highlights));

    const float multiplier = PokerCoinMultiplierMaster::Get(hand)->Multiplier;
    _cutinHand->SetText(_handNames->at(std::to_underlying(hand)));
    _cutinRate->SetText(fmt::format("BET×{}GET!", multiplier));
    _cutin->PlayToEnd("CutIn").Forget();
    SoundPlayer::SE().Play(_ses->at(std::to_underlying(hand)));
    co_await _cutinFinishButton->NextClick();
    SoundPlayer::SE().Play(OutgameSE::OK);
    co_await _cutin->PlayToEnd("FadeOut");
    _cutin->SetActive(false);

    MissionCompletedModule::NotifyRefType(AchievementNotifyType::PokerHand);
    co_await PayOutAsync(multiplier);
}

Task<> LiveResultEventPokerModule::PayOutAsync(float multiplier)
{
    // Calculated in float because the server does so too. A double could give another number of coins than was paid
    // out.
    const int payout = Truncate(multiplier * static_cast<float>(_data->TotalPoint));
    const Task<> shower = _coinAnimation->PlayToEnd();
    SoundPlayer::SE().Play(OutgameSE::PokerCoinDrop);
    co_await Delay(SecondsBeforePayout);
    co_await WhenAll(
        shower, RichTextExtensions::PlayRaiseDurationTimeAsync(_betTotal, 0, _data->TotalPoint, PayoutSeconds),
        RichTextExtensions::PlayRaiseDurationTimeAsync(_getCoin, payout, 0, PayoutSeconds, 1, "", "", false));
}
