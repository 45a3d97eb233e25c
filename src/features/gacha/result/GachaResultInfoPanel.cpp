#include "features/gacha/result/GachaResultInfoPanel.h"

#include "engine/canvas/Rect.h"
#include "engine/tasks/Waits.h"
#include "framework/input/InputBlockController.h"
#include "master/cards/CardMaster.h"
#include "master/gacha/GachaMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/items/StockItemAmountChangeView.h"

using namespace Shared::Services;
using Shared::Objects::Card;

REGISTER_COMPONENT(GachaResultInfoPanel);

Task<> GachaResultInfoPanel::PrepareGachaResultsAsync(GachaCards drawCards, bool isRenderImmediately, GachaType type,
                                                      bool canShowCardDetail)
{
    constexpr std::size_t CardsInTwoRows = 10;
    constexpr float RoomForMore = 300;
    constexpr std::size_t IconsInAFrame = 4;

    const int request = ++_latestRequest;
    Clear();
    _isRenderImmediately = isRenderImmediately;
    // The width in the layout is read here, and not in OnWake(), because this function may run before the page is
    // visible for the first time.
    if (_frameWidth == 0)
        _frameWidth = _frame->Width();
    _frame->SetWidth(_frameWidth + (drawCards.size() > CardsInTwoRows ? RoomForMore : 0));
    int soundShells = 0;
    std::vector<Task<>> preparations;
    for (const GachaCard& drawn : drawCards) {
        const auto icon = GetCell();
        icon->SetActive(true);
        const auto card = std::make_shared<Card>(Card{.Id = drawn.CardId});
        preparations.push_back(icon->PrepareAsync(card, {.ShowParameter = false, .ShowDetailOnHold = false},
                                                  drawn.Status, canShowCardDetail));
        if (drawn.Status != GachaCardStatus::NewCard && card->IsKnown())
            soundShells += card->Master()->Rarity()->SealAmount;
        if (preparations.size() % IconsInAFrame == 0) {
            co_await NextFrame();
            if (request != _latestRequest)
                co_return;
        }
    }
    if (_soundShellAttention)
        ShowShells(soundShells, type);
    co_await WhenAll(std::move(preparations));
    if (_isRenderImmediately) {
        for (const auto& icon : ShownIcons())
            icon->RenderImmediately();
    }
}

void GachaResultInfoPanel::ShowShells(int soundShells, GachaType type)
{
    const bool isAudition = type == GachaType::Audition;
    const int now = Player::GetSoundShellNum();
    _soundShellAttention->SetActive(soundShells > 0);
    _soundShellAttention->SetText(
        GetText(isAudition ? CommonTextType::GachaResultWillGiftSeaShell : CommonTextType::GachaResultGiftedSeaShell));
    _soundShellAmountChange->SetActive(soundShells > 0);
    _soundShellAmountChange->Render(StockMaster::Get(StockMaster::SoundShellId), isAudition ? now : now - soundShells,
                                    isAudition ? now + soundShells : now);
}

std::vector<Ref<GachaResultIcon>> GachaResultInfoPanel::ShownIcons() const
{
    auto icons = Cells();
    std::erase_if(icons, [](const auto& icon) { return !icon->GetNode()->IsActive(); });
    return icons;
}

std::vector<Ref<GachaResultIcon>> GachaResultInfoPanel::ShownDuplicates() const
{
    auto icons = ShownIcons();
    std::erase_if(icons, [](const auto& icon) { return icon->CardStatus() == GachaCardStatus::NewCard; });
    return icons;
}

Task<> GachaResultInfoPanel::PlayShowAnimationAsync(std::function<void()> onShowedCards, CancelToken token)
{
    constexpr float CardSeconds = 0.075f;
    constexpr float LookingSeconds = 0.9f;
    constexpr float DuplicateSeconds = 0.05f;
    constexpr float TurningSeconds = 1;

    if (_isRenderImmediately)
        co_return;
    {
        const auto block = InputBlockController::BlockWithUsing();
        for (const auto& icon : ShownIcons()) {
            icon->PlayShowAnimation();
            co_await Delay(CardSeconds);
        }
    }
    if (onShowedCards)
        onShowedCards();

    // If the player turns the page before all duplicates are turned over, this function ends early. Even then, each
    // duplicate must begin to fade back and forth between the card and what the player got instead.
    const auto duplicates = ShownDuplicates();
    const OnExit showInTurn([&] {
        for (const auto& icon : duplicates) {
            if (icon)
                icon->PlayCrossFadeLoopAnimation();
        }
    });
    co_await Delay(LookingSeconds, token);
    for (const auto& icon : duplicates) {
        icon->PlayStockChangeAnimation();
        co_await Delay(DuplicateSeconds, token);
    }
    co_await Delay(TurningSeconds, token);
}

void GachaResultInfoPanel::SetResultSequence(int sequence)
{
    if (_resultText)
        _resultText->SetText(fmt::format("{} {}", GetText(CommonTextType::Result), sequence + 1));
}
