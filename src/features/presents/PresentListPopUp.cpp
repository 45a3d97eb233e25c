#include "features/presents/PresentListPopUp.h"

#include "app/home/HomeShare.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "features/items/ConvertedRewardsPopup.h"
#include "features/presents/PresentListView.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/IPresentService.h"
#include "ui/items/RewardListPopup.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

using Shared::Objects::Inventory;
using Shared::Objects::Present;
using Shared::Services::ApiStatusCode;
using Shared::Services::IPresentService;
using Shared::Services::PresentResponse;
using PresentTab = PresentListViewModel::Type;

REGISTER_COMPONENT(PresentListPopUp, QZVPopupContentBase);

namespace {

constexpr std::array NoPresentTexts{CommonTextType::NoReceivablePresents,
                                    CommonTextType::NoReceivedPresentsSinceLastWeek,
                                    CommonTextType::NoDeliveryPresents};

const std::string NoRoom = "拿不下的道具還留在禮物箱裡。\n先用掉一些再來收取。";

// Home counts what waits in the box.
const PopupLink presentsLink("PresentListPopUp", [](Ref<Component> content, LinkItems) {
    const auto popup = content.As<PresentListPopUp>();
    popup->OnHide.Add(Owner::Program(), [] { HomeShare::Refresh(); });
    return popup->ShowAsync();
});

// It goes on when the box is swept away, for the server has granted the presents.
Task<> ClaimPresents(std::shared_ptr<PresentListViewModel> model, CommonTextType title, std::vector<std::int64_t> ids)
{
    PresentResponse claimed;
    std::vector<std::shared_ptr<Inventory>> gains;
    OnExit merge([&gains] { std::ranges::for_each(gains, Player::UpdateInventory); });
    // A full box has more than one request can name.
    constexpr std::size_t MostAtOnce = 1000;
    for (std::size_t first = 0; first < ids.size(); first += MostAtOnce) {
        const std::span portion = std::span(ids).subspan(first, std::min(MostAtOnce, ids.size() - first));
        const auto reply = co_await Outcome(
            ApiClient::Create<IPresentService>().ClaimAsync(std::vector(portion.begin(), portion.end())));
        if (reply) {
            gains.push_back(reply->Inventory);
            for (const auto& [id, present] : reply->Presents)
                claimed.Presents.insert_or_assign(id, present);
            continue;
        }
        // For the next ones there may be room.
        const bool isLast = first + MostAtOnce >= ids.size();
        const RpcError* refusal = reply.As<RpcError>();
        if (refusal && refusal->Is(ApiStatusCode::RewardLimitExceed) && (!isLast || !gains.empty()))
            continue;
        co_await ExplainRefusalAsync(reply, {{ApiStatusCode::RewardLimitExceed, NoRoom}});
        break;
    }
    if (gains.empty())
        co_return;

    // What there was no room for is left out, and the rest of a present comes back unclaimed.
    RewardListPopup::Rewards rewards;
    for (const auto& [id, present] : claimed.Presents) {
        if (present.ReceivedAt)
            rewards.push_back(present.Reward);
    }
    const bool tookAll = rewards.size() == ids.size() && claimed.Presents.size() == ids.size();
    const std::string message = GetText(CommonTextType::ReceivedPresents);
    co_await RewardListPopup::ShowAsync(tookAll ? title : CommonTextType::ReceiveComplete,
                                        tookAll ? message : message + "\n" + NoRoom, std::move(rewards));
    model->Update(claimed);
    merge.Now();
    const auto converted = std::make_shared<Inventory>();
    for (const auto& gain : gains)
        std::ranges::copy(gain->ConvertedRewards, std::back_inserter(converted->ConvertedRewards));
    co_await ConvertedRewardsPopup::ShowAsync(converted);
}

} // namespace

Task<> PresentListPopUp::ShowAsync()
{
    SetTitle(CommonTextType::Present);
    const auto toggles = _tab->Create(
        std::vector{CommonTextType::NotReceived, CommonTextType::AlreadyReceived, CommonTextType::DeliverySchedule});
    const auto refill = ScrollToggleExtensions::Bind(toggles, Ref<PresentListView>(_view));
    ToggleExtensions::ResetToggles(toggles, static_cast<int>(FirstTab));

    Task<PresentResponse> loading = ApiClient::Create<IPresentService>().GetAllPresentsAsync();
    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();
    _model = std::make_shared<PresentListViewModel>(co_await std::move(loading), FirstTab);

    _view->Initialize();
    _model->SelectedType.Subscribe(this, [this, refill](PresentTab tab) {
        std::vector<Present> presents = _model->GetPresentData();
        _noPresentMessage->SetText(GetText(NoPresentTexts.at(static_cast<int>(tab))));
        _receiveAllButton->SetActive(tab == PresentTab::Presents);
        _receiveAllButton->SetInteractable(!presents.empty());
        refill(std::move(presents), static_cast<int>(tab));
    });
    ToggleExtensions::OnSelectChanged(toggles).Subscribe(
        this, [this](int index) { _model->SelectedType.Set(static_cast<PresentTab>(index)); });
    ListenForClaims();
}

void PresentListPopUp::ListenForClaims()
{
    OnPress(this, _receiveAllButton, [this] {
        std::vector<std::int64_t> ids;
        for (const Present& present : _model->GetPresentData())
            ids.push_back(present.Id);
        return ClaimPresents(_model, CommonTextType::ReceiveAllComplete, std::move(ids));
    });
    SoundExtensions::AddSE(_view->OnSelected()).Subscribe(this, [this](const Present& present) {
        ClaimPresents(_model, CommonTextType::ReceiveComplete, {present.Id}).Forget();
    });
}
