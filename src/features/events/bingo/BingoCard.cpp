#include "features/events/bingo/BingoCard.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Random.h"
#include "features/events/bingo/BingoBallContainer.h"
#include "features/events/bingo/BingoDraw.h"
#include "framework/extensions/AnimationExtensions.h"
#include "master/cards/CardMaster.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/logic/EventBingo.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/RewardIcon.h"

using Shared::Logic::EventBingo;
using Shared::Objects::Card;

// One cell of the card. A tile with the number covers a mark. When the cell is opened, the tile disappears, so that the
// mark can be seen.
class BingoSquare : public Component {
public:
    // If `number` is 0, shows the cell as open.
    void Render(int number)
    {
        _reachAnimation->SetActive(false);
        _openAnimation->SetActive(number != 0);
        _numberText->SetNumber(number);
        if (number != 0)
            _openAnimation->Play("Closed");
    }

    Ref<ClipPlayer> OpenAnimation() const { return _openAnimation; }
    Ref<ClipPlayer> ReachAnimation() const { return _reachAnimation; }

private:
    Wired<Label> _numberText{this, "_numberText"};
    Wired<ClipPlayer> _openAnimation{this, "_openAnimation"};
    Wired<ClipPlayer> _reachAnimation{this, "_reachAnimation"};
};

REGISTER_COMPONENT(BingoSquare);
REGISTER_COMPONENT(BingoCard);

void BingoCard::OnWake()
{
    _animationSkipButton->OnClick.Add(this, [this] { _isStepSkipped = true; });
}

Task<> BingoCard::RenderAsync(Shared::Services::BingoModel model, Bytes balls)
{
    const BingoCardMaster* phase = EventBingo::GetBingoCardMaster(model.CardNumber);
    RenderBonusHeader(phase, model.CardNumber);
    RenderCompleteReward(phase, model.CardNumber);
    _bingoCardNumText->SetText(Format(CommonTextType::BingoCardNo, model.CardNumber));
    UpdateRemainingBallNum(model.RemainingBingoBallNum);
    for (int cell = 0; cell < _squares.Count(); ++cell)
        _squares[cell]->Render(model.Numbers.at(cell));
    for (const Ref<ClipPlayer>& line : _bingoEffects)
        line->SetActive(false);
    _characterAnimation->SetActive(false);
    _ballContainer->RenderHidingNumbers(balls);
    return TextureExtensions::BindAsync(phase->GetTextureAsync(model.CardNumber), _bingoCardImage);
}

void BingoCard::ClearCardNumbers()
{
    for (const Ref<BingoSquare>& square : _squares)
        square->Render(0);
}

// Shows a header if the card is a bonus card. The numbered cards are grouped into phases, and all cards before the last
// phase are bonus cards. The header looks different if its phase has only one card.
void BingoCard::RenderBonusHeader(const BingoCardMaster* phase, int cardNumber)
{
    const BingoCardMaster* next =
        BingoCardMaster::FirstOrDefault([cardNumber](const auto* row) { return row->MinCardNumber > cardNumber; });
    _bonusCardHeader->SetActive(next != nullptr);
    if (!next)
        return;
    const bool isAlone = next->MinCardNumber - phase->MinCardNumber == 1;
    _bonusCardHeaderText->SetText(
        isAlone ? GetText(CommonTextType::BingoBonusCard)
                : Format(CommonTextType::BingoBonusCardRemainingX, next->MinCardNumber - cardNumber));
    _bonusCardHeaderText->SetColor(_bonusCardHeaderTextColors->at(isAlone));
    for (int look = 0; look < _bonusCardHeaderImages.Count(); ++look)
        _bonusCardHeaderImages[look]->SetActive(look == int{isAlone});
}

void BingoCard::RenderCompleteReward(const BingoCardMaster* phase, int cardNumber)
{
    const BingoRewardMaster* row = BingoRewardMaster::First([phase](const BingoRewardMaster* row) {
        return row->RewardPhaseId == phase->RewardPhaseId && row->Category == BingoRewardCategory::Complete;
    });
    const Shared::Objects::Reward reward = row->ToReward();
    _completeRewardIcon->SetIconAsync(reward).Forget();
    _completeRewardCardText->SetText(Format(CommonTextType::BingoCardNo, cardNumber));
    _completeRewardNameText->SetText(reward.Name());
    _completeRewardNumText->SetText(fmt::format("×{}", reward.Num));
}

void BingoCard::UpdateRemainingBallNum(int count)
{
    _remainingBalls = count;
    _bingoBallRemaining->SetText(fmt::format("{} / {}", count, EventBingo::BingoMaxNumber));
}

Task<> BingoCard::PlayLotteryAnimationAsync(const EventMaster* event, BingoDraw draw)
{
    using enum CharacterVoiceType;
    const auto react = [&](CharacterVoiceType reaction) {
        if (draw.Reaction != reaction)
            return;
        _characterAnimation->PlayToEnd().Forget();
        if (_voicePlayer)
            _voicePlayer->Play(reaction, draw.ReactionNumber);
    };
    co_await PrepareCharacterAsync(event, !draw.NewLines.empty());
    _animationSkipButton->SetActive(true);

    react(NoReach);
    co_await OpenBallsAsync(draw);
    react(Bingo);
    if (!draw.NewLines.empty())
        co_await CelebrateLinesAsync(draw.NewLines);
    react(Reach);
    if (draw.CelebratesReach)
        co_await CelebrateReachAsync(draw);

    _animationSkipButton->SetActive(false);
}

// Chooses a character from the event's story, who reacts to the draw. The character wears the costume of their card
// with the lowest rarity. Characters without a card are not shown.
Task<> BingoCard::PrepareCharacterAsync(const EventMaster* event, bool isGlad)
{
    const std::vector<int>& cast = event->EpisodeCharacters;
    const int characterId = cast.empty() ? 0 : cast[Random::Shared().Int(0, static_cast<int>(cast.size()))];
    const auto cards = CardMaster::Where([characterId](const CardMaster* card) {
        return card->CharacterPrimaryKey == characterId && card->IsValidTerm();
    });
    const CardMaster* card = cards.empty() ? nullptr : std::ranges::min(cards, {}, &CardMaster::RarityPrimaryKey);
    _sdCharacter->SetActive(card != nullptr);
    if (card)
        co_await TextureExtensions::BindAsync(
            Card{.Id = card->Id}.LoadSDImageAsync(isGlad ? Card::SDPose::Good : Card::SDPose::Normal, false),
            _sdCharacter);
    _voicePlayer = characterId == 0 ? nullptr : co_await CharacterVoicePlayer::CreateAsync(characterId);
}

Task<> BingoCard::OpenBallsAsync(BingoDraw draw)
{
    Clips clips = _ballContainer->OpenAnimations();
    UpdateRemainingBallNum(_remainingBalls - static_cast<int>(clips.size()));
    for (const int cell : draw.HitCells) {
        _squares[cell]->ReachAnimation()->SetActive(false);
        clips.push_back(_squares[cell]->OpenAnimation());
    }
    SoundPlayer::SE().Play(OutgameSE::BingoOpenBall);
    return PlayStepAsync(std::move(clips));
}

Task<> BingoCard::CelebrateLinesAsync(std::vector<int> lines)
{
    Clips clips{_bingoAnimation};
    for (const int line : lines)
        clips.push_back(_bingoEffects[line]);
    _bingoCountText->SetText(Format(CommonTextType::BingoLineCount, static_cast<int>(lines.size())));
    SoundPlayer::SE().Play(OutgameSE::BingoBingoLine);
    co_await PlayStepAsync(std::move(clips));
    _bingoAnimation->SetActive(false);
}

Task<> BingoCard::CelebrateReachAsync(BingoDraw draw)
{
    Clips cells;
    for (const int cell : draw.ReachCells)
        cells.push_back(_squares[cell]->ReachAnimation());
    SoundPlayer::SE().Play(OutgameSE::BingoReachSquare);
    co_await PlayStepAsync(std::move(cells));

    _reachCountText->SetText(Format(CommonTextType::BingoLineReach, draw.ReachCount));
    SoundPlayer::SE().Play(OutgameSE::BingoReachLine);
    co_await PlayStepAsync(Clips{_reachAnimation});
    _reachAnimation->SetActive(false);
}

Task<> BingoCard::PlayStepAsync(Clips clips)
{
    _isStepSkipped = false;
    for (const Ref<ClipPlayer>& clip : clips) {
        clip->SetActive(true);
        clip->Play();
    }
    co_await Until(this, [&] {
        return _isStepSkipped || std::ranges::none_of(clips, [](const auto& clip) { return clip->IsPlaying(); });
    });
    if (_isStepSkipped)
        std::ranges::for_each(clips, Orvel::Extensions::AnimationExtensions::Skip);
}
