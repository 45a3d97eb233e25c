#include "features/events/poker/TrumpCard.h"

#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"
#include "master/events/PokerMasters.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"

using Shared::Objects::Card;

REGISTER_COMPONENT(TrumpCard);

std::string TrumpCard::ConvertTrumpNumberToString(int number)
{
    static const std::map<int, std::string> letters{{1, "A"}, {11, "J"}, {12, "Q"}, {13, "K"}};
    return letters.contains(number) ? letters.at(number) : std::to_string(number);
}

void TrumpCard::ShowHand(const std::vector<Ref<TrumpCard>>& places,
                         const std::vector<Shared::Services::EventTrump>& hand)
{
    for (std::size_t index = 0; index < places.size(); ++index) {
        if (index < hand.size())
            places[index]->SetDataAsync(hand[index], true).Forget();
        places[index]->ShowNextFrame(/*isHidden*/ index != hand.size());
    }
}

Task<> TrumpCard::SetDataAsync(std::optional<Shared::Services::EventTrump> card, bool isOpen)
{
    _data = card;
    if (!card)
        co_return;
    const int suit = std::to_underlying(card->Suit);
    _numberText->SetText(ConvertTrumpNumberToString(card->Number));
    _numberText->SetColor(_textColors->at(suit));
    _suitImage->SetPicture(_suitSprites->at(suit));
    _suitImage->SetColor(_textColors->at(suit));

    const TrumpMaster* master = card->Master();
    const auto figure = Card::CreatePerfectCard(master->ImageId, CardIllustType::MaxLimitBreak);
    co_await TextureExtensions::BindAsync(figure->LoadSDImageAsync(static_cast<Card::SDPose>(master->Pose), false),
                                          _characterImage);
    if (isOpen)
        co_await PlayOpenAnimation(0, false);
}

Task<> TrumpCard::PlayOpenAnimation(float duration, bool isInverse)
{
    if (!_data)
        co_return;
    const Ref<Node> shown = isInverse ? _unconfirmed : _confirmed;
    const Ref<Node> hidden = isInverse ? _confirmed : _unconfirmed;
    co_await Animate(this, Animated::ScaleX(hidden), 0, duration);
    hidden->SetActive(false);
    shown->GetRect()->SetScale({0, 1, 1});
    shown->SetActive(true);
    co_await Animate(this, Animated::ScaleX(shown), 1, duration);
}

Task<> TrumpCard::PlayHighlightAnimationAsync()
{
    return _data ? _highlightAnimation->PlayToEnd() : Task<>();
}

void TrumpCard::ToggleCharacterHandFrame(bool isActive)
{
    constexpr float Seconds = 0.1f;
    Animate(this, Animated::Alpha(_characterHandFrame), isActive ? 1 : 0, Seconds);
}
