#include "features/presents/PresentListPopUp.h"

#include "app/home/HomeNews.h"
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

// The home screen shows how many presents are waiting, so it is refreshed when the popup closes.
const PopupLink presentsLink("PresentListPopUp", [](Ref<Component> content, LinkItems) {
    const auto popup = content.As<PresentListPopUp>();
    popup->OnHide.Add(Owner::Program(), [] { HomeNews::Refresh(); });
    return popup->ShowAsync();
});

// Claims the presents in portions, because one request can name at most 1000 of them. Returns the server's replies. The
// server refuses a portion if the player has room for none of its items. Such a portion is skipped, and an error is
// shown only if all portions were refused. Any other error is shown at once, and the remaining portions are not
// claimed.
Task<std::vector<PresentResponse>> ClaimInPortionsAsync(std::vector<std::int64_t> ids)
{
    constexpr std::ptrdiff_t MostAtOnce = 1000;
    std::vector<PresentResponse> replies;
    for (auto first = ids.begin(); first != ids.end();) {
        const auto end = first + std::min(MostAtOnce, ids.end() - first);
        auto reply = co_await Outcome(ApiClient::Create<IPresentService>().ClaimAsync({first, end}));
        first = end;
        if (reply) {
            replies.push_back(std::move(*reply));
            continue;
        }
        const RpcError* refusal = reply.As<RpcError>();
        const bool lacksRoom = refusal && refusal->Is(ApiStatusCode::RewardLimitExceed);
        if (lacksRoom && (first != ids.end() || !replies.empty()))
            continue;
        co_await ExplainRefusalAsync(reply, {{ApiStatusCode::RewardLimitExceed, NoRoom}});
        break;
    }
    co_return replies;
}

// Claims the presents, and shows what the player has got. Goes on even if the popup is destroyed meanwhile, because the
// server has already granted the presents.
Task<> ClaimPresents(std::shared_ptr<PresentListViewModel> model, CommonTextType title, std::vector<std::int64_t> ids)
{
    const std::vector<PresentResponse> replies = co_await ClaimInPortionsAsync(ids);
    if (replies.empty())
        co_return;
    OnExit merge([&replies] {
        for (const PresentResponse& reply : replies)
            Player::UpdateInventory(reply.Inventory);
    });
    PresentResponse claimed;
    const auto converted = std::make_shared<Inventory>();
    for (const PresentResponse& reply : replies) {
        for (const auto& [id, present] : reply.Presents)
            claimed.Presents.insert_or_assign(id, present);
        if (reply.Inventory)
            std::ranges::copy(reply.Inventory->ConvertedRewards, std::back_inserter(converted->ConvertedRewards));
    }

    // The reply leaves out presents whose items the player cannot hold. If the player could take only a part of a
    // present, the rest of it comes back as an unclaimed present.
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
