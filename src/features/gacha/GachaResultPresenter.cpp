#include "features/gacha/GachaResultPresenter.h"

#include "app/links/DeepLinkManager.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "core/Random.h"
#include "features/gacha/GachaDrawData.h"
#include "features/gacha/GachaDrawHelper.h"
#include "features/gacha/bonus/GachaSelectBonusListPopup.h"
#include "features/gacha/result/AuditionGachaResultListPopUp.h"
#include "features/gacha/result/GachaResultFooter.h"
#include "features/gacha/result/GachaResultInfoCarousel.h"
#include "features/gacha/roulette/GachaRoulettePanel.h"
#include "features/gacha/top/GachaTopPresenter.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/input/PopupUnblocker.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/missions/MileageMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IGachaService.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/items/ConsumeStockElement.h"
#include "ui/items/RewardListPopup.h"

using namespace Shared::Services;
using Shared::Objects::Card;

REGISTER_COMPONENT(GachaResultPresenter, FadeModuleBase).Mark(BGMAttribute{"bgm_gachatop"});

namespace {

void GoBack()
{
    GachaTopPresenter::BackAsync().Forget();
}

// Requests the candidates of the audition again, because the player may have drawn more since they were last shown. If
// the player has kept one, there are no candidates any more. CancelHere() then ends this function, and the game skips
// this screen and opens the one before it.
Task<> RenewCandidatesAsync(std::shared_ptr<GachaDrawData> draw)
{
    auto candidates = co_await ApiClient::Create<IGachaService>().GetAuditionCardsAsync(draw->Master->Id);
    if (candidates.empty())
        co_await CancelHere();
    draw->UpdateResultIndex(std::min<int>(draw->ResultIndex(), std::ssize(candidates) - 1));
    draw->Response.AuditionCards = std::move(candidates);
}

// Lets the mileage gauge in the header grow by the points that the draw has earned. The header may have loaded its
// points before the draw, so they are requested again first.
Task<> ShowMileageAsync(Ref<StatusHeaderBillingModule> header, const GachaDrawMaster* draw, Date date)
{
    co_await header->RequestMileagePointUpdateAsync();
    if (header && StockMaster::IsDiamond(draw->StockPrimaryKey))
        header->PlayGaugeAnimation(
            CampaignCategoryExtensions::GetValue(CampaignCategory::Mileage, date, draw->StockAmount));
}

// If the gacha has a bonus item, tells the player how many of this item they have received. They get one for each
// diamond or ticket that the draw has cost.
Task<> ShowBonusItemAsync(std::shared_ptr<const GachaDrawData> draw)
{
    const StockMaster* bonus = StockMaster::GetOrDefault(draw->Master->Gacha()->BonusStockId);
    const auto [paid, price] = GachaDrawHelper::GetStockConsumeData(draw->Master, /*isSelectAudition*/ false);
    if (!bonus || price <= 0)
        co_return;
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    popup->SetTitle(CommonTextType::GotStock, bonus->Name);
    co_await popup->AddTextAsync(Format(CommonTextType::GotSameAmountStockUsedInGacha, paid->Name, bonus->Name));
    const auto element = co_await popup->AddComponentAsync<ConsumeStockElement>();
    element->Render(bonus, -draw->PaidAmount, bonus->GetStockNumOnConsume() - draw->PaidAmount);
    co_await popup->AddCloseButtonAsync();
    co_await popup->AwaitClosingAsync(popup->ShowAsync());
}

Task<> ShowRoulettePresentsAsync(const GachaRoulettePanel::Roulettes& won)
{
    RewardListPopup::Rewards presents;
    for (const GachaRouletteMaster* effect : won) {
        if (effect->IsStock())
            presents.push_back({RewardCategory::Stock, effect->TargetId, effect->EffectValue});
    }
    return RewardListPopup::ShowAsync(CommonTextType::GachaRoulettePresent, "", std::move(presents));
}

} // namespace

bool GachaResultPresenter::IsAudition() const
{
    return _gachaDrawData->Master->Gacha()->Type == GachaType::Audition;
}

Task<> GachaResultPresenter::InitializeAsync(std::shared_ptr<GachaDrawData> draw)
{
    _gachaDrawData = std::move(draw);
    if (IsAudition() && !_gachaDrawData->IsFirstView())
        co_await RenewCandidatesAsync(_gachaDrawData);
    _titleHeaderModule->UpdateData(CommonTextType::Gacha, CommonTextType::Result);
    SoundExtensions::AddSE(_backButtonModule->OnClickInScene(), OutgameSE::PrevButton).Add(this, GoBack);
    InitializeFooter();
    co_await ShowPagesAsync();

    const GachaDrawMaster* master = _gachaDrawData->Master;
    const bool isPaid = !_gachaDrawData->Response.Stocks.empty();
    if (!IsAudition() && _gachaDrawData->IsFirstView() && isPaid)
        ShowMileageAsync(_statusHeaderModule, master, _gachaDrawData->DrawDate).Forget();
    _statusHeaderModule->RenderRequiredStockItems({master->StockPrimaryKey});
    _gachaDrawData->UpdateFirstViewFlag();
}

void GachaResultPresenter::InitializeFooter()
{
    _normalFooter->SetActive(!IsAudition());
    _auditonFooter->SetActive(IsAudition());
    if (IsAudition()) {
        _auditonFooter->Initialize(*_gachaDrawData);
        OnPress(this, _auditonFooter->OkButton(), [this] { DecideOrDrawCandidates(); });
        OnPress(this, _auditonFooter->ResultListButton(), [this] { return ShowCandidateListAsync(); });
    } else {
        _normalFooter->Initialize(*_gachaDrawData);
        OnPress(this, _normalFooter->OkButton(), GoBack);
        OnPress(this, _normalFooter->OneMoreButton(), [this] { DrawOneMore(); });
    }
}

Task<> GachaResultPresenter::ShowPagesAsync()
{
    const GachaResponse& reply = _gachaDrawData->Response;
    std::vector<GachaResultInfoCarouselCellData> pages;
    if (IsAudition()) {
        for (const auto& cards : reply.AuditionCards)
            pages.push_back({cards, {}});
    } else {
        pages.push_back({reply.DrawCards, {}});
    }
    const bool isFirstView = _gachaDrawData->IsFirstView() && !pages.empty();
    if (isFirstView)
        pages.back().OnShowCardAnimation = [this] { ShowPopupsAsync().Forget(); };

    const int shownPage = isFirstView ? static_cast<int>(pages.size()) - 1 : _gachaDrawData->ResultIndex();
    co_await _infoCarousel->SetDataAsync(std::move(pages), _gachaDrawData->Master->Gacha()->Type);
    _infoCarousel->Jump(shownPage);
    _infoCarousel->OnSelectedChanged().Subscribe(this, [this](int index) { TakePage(index); });
}

void GachaResultPresenter::TakePage(int index)
{
    _sequence = index;
    _animation.Cancel();
    _gachaDrawData->UpdateResultIndex(index);
    if (IsAudition())
        _titleHeaderModule->UpdateData(CommonTextType::Gacha,
                                       fmt::format("{}/{} {}", index + 1, _gachaDrawData->Response.AuditionCards.size(),
                                                   GetText(CommonTextType::Result)));
}

Task<> GachaResultPresenter::OpenAsync()
{
    const Task<> fade = FadeModuleBase::OpenAsync();
    return WhenAll(fade, _backgroundModule->ShowAsync(BackgroundModule::Mode::Basic));
}

Task<> GachaResultPresenter::FinishOpenAsync()
{
    const OnExit enableLinks([] { DeepLinkManager::SetEnabled(true); });
    co_await FadeModuleBase::FinishOpenAsync();
    co_await CatchCancel(_infoCarousel->PlayShowAnimationAsync(_animation.Renew()));
}

Task<> GachaResultPresenter::ShowCandidateListAsync()
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<AuditionGachaResultListPopUp>();
    popup->OnSelected().Subscribe(this, [this, popup](const AuditionGachaResultListCellData& chosen) {
        popup->HideAsync().Forget();
        _infoCarousel->Select(chosen.Sequence);
    });
    co_await popup->ShowAsync(_gachaDrawData->Response.AuditionCards);
}

void GachaResultPresenter::DrawOneMore()
{
    std::vector<int> rouletteIds = _gachaDrawData->RouletteIds;
    if (_gachaDrawData->Response.RouletteId > 0)
        rouletteIds.push_back(_gachaDrawData->Response.RouletteId);
    GachaDrawHelper::ConfirmAndExecuteAsync(_gachaDrawData->Master, std::move(rouletteIds),
                                            _gachaDrawData->Response.LimitCount)
        .Forget();
}

void GachaResultPresenter::DecideOrDrawCandidates()
{
    const GachaDrawMaster* draw = _gachaDrawData->Master;
    const int count = static_cast<int>(_gachaDrawData->Response.AuditionCards.size());
    if (GachaResultFooterBaseView::CanDrawNext(count, draw->DrawLimit))
        return DrawOneMore();
    // Stops a swipe that is still moving the pages. Otherwise the question that follows would be about one candidate,
    // while another candidate comes into view behind it.
    _infoCarousel->StopScroll();
    const auto showMileage = [header = Ref<StatusHeaderBillingModule>(_statusHeaderModule), draw] {
        ShowMileageAsync(header, draw, DateTimeHelper::Now()).Forget();
    };
    GachaDrawHelper::ConfirmSelectAuditionAndExecuteAsync(draw, _sequence, showMileage).Forget();
}

Task<> GachaResultPresenter::ShowPopupsAsync()
{
    const auto draw = _gachaDrawData;
    const GachaResponse& reply = draw->Response;
    const GachaMaster* gacha = draw->Master->Gacha();
    co_await RewardListPopup::ShowAsync(CommonTextType::PickupMemberDuplicateBonus, "",
                                        reply.PickupMemberDuplicateBonuses);
    co_await ShowBonusItemAsync(draw);
    if (gacha->SelectBonusMaxValue > 0 && reply.SelectBonusCount >= gacha->SelectBonusMaxValue) {
        // Wait until no other question is open, such as whether to retry a failed request. The popup with the bonuses
        // would cover that question. The player would then be stuck, because choosing a bonus needs a request, which
        // waits for the failed one.
        co_await PopupUnblocker::UntilInputIsFree(this);
        if (const std::optional<int> newCount = co_await GachaSelectBonusListPopup::ShowAsync(gacha)) {
            draw->UpdateSelectBonusCount(*newCount);
            _normalFooter->ShowSelectBonus(*draw);
        }
    }

    const auto steps = gacha->GetDraws();
    if (GachaRoulettePanel::HasRoulette(steps)) {
        const auto won = GachaRoulettePanel::RoulettesOf(draw->RouletteIds);
        if (const auto* hit = GachaRouletteMaster::GetOrDefault(reply.RouletteId)) {
            const int totalSteps = GachaRoulettePanel::TotalSteps(steps);
            _roulettePanel->Show(draw->Master, totalSteps, won);
            co_await _roulettePanel->SpinAsync(draw->Master, totalSteps, hit);
        } else {
            co_await ShowRoulettePresentsAsync(won);
        }
    }

    const int auditionCount = static_cast<int>(reply.AuditionCards.size());
    if (IsAudition() && !GachaResultFooterBaseView::CanDrawNext(auditionCount, draw->Master->DrawLimit)) {
        const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
        popup->SetTitle(CommonTextType::Confirm);
        co_await popup->AddTextAsync(CommonTextType::AuditionGachaReachMaxDrawLimit);
        co_await popup->AddCloseButtonAsync();
        co_await popup->ShowAsync();
    }
}

namespace {

GachaCardStatus RandomStatusOf(const Card& card)
{
    using enum GachaCardStatus;
    constexpr int HighestPlainRarity = 2;
    constexpr std::array PlainStatuses{NewCard, DuplicateNone};
    constexpr std::array RareStatuses{NewCard, AddDuplicate, RoyalStock};
    Random& random = Random::Shared();
    return card.Master()->RarityPrimaryKey <= HighestPlainRarity ? PlainStatuses[random.Int(0, PlainStatuses.size())]
                                                                 : RareStatuses[random.Int(0, RareStatuses.size())];
}

// Opens the results as they are at the end of an audition: ten candidates, each with the ten newest cards that the
// player owns.
class GachaResultDebugStarter : public DebugStarterBase<GachaResultPresenter> {
    Task<> InitializeAsync(Ref<GachaResultPresenter> screen) override
    {
        constexpr std::size_t CardCount = 10;
        constexpr int CandidateCount = 10;
        std::vector<std::shared_ptr<Card>> cards;
        for (const auto& [id, card] : Player::Data->Inventory.Cards)
            cards.push_back(card);
        std::ranges::stable_sort(cards, std::greater(), &Card::AcquisitionDate);
        cards.resize(std::min(cards.size(), CardCount));

        GachaResponse reply;
        for (const auto& card : cards)
            reply.DrawCards.push_back({card->Id, RandomStatusOf(*card)});
        for (std::size_t index = 0; index < cards.size() / 2; ++index)
            reply.Cards.push_back(std::make_shared<Card>(Card{.Id = cards[index]->Id}));
        reply.Stocks[StockMaster::SoundShellId] = 9999;
        reply.AuditionCards.assign(CandidateCount, reply.DrawCards);

        const auto* draw =
            GachaDrawMaster::First([](const auto* row) { return row->Gacha()->Type == GachaType::Audition; });
        return screen->InitializeAsync(std::make_shared<GachaDrawData>(std::move(reply), draw));
    }
};

} // namespace

REGISTER_COMPONENT(GachaResultDebugStarter);
