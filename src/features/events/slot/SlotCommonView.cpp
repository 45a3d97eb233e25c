#include "features/events/slot/SlotCommonView.h"

#include "features/events/slot/EventSlotMachinePresenter.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventMaster.h"
#include "master/events/SlotMasters.h"
#include "shared/Player.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"

using Shared::Objects::Card;
using Data = std::shared_ptr<Shared::Services::EventSlotData>;

REGISTER_COMPONENT(SlotCommonView);

static Task<> OpenMachineAsync(const EventMaster* master, Data slotData)
{
    constexpr int AboveAll = 100;
    const auto loading = InSceneLoading::ShowWithUsing(AboveAll);
    co_await SceneManager::LoadSceneAsync<EventSlotMachinePresenter>(
        [=](Ref<EventSlotMachinePresenter> screen) { return screen->InitializeAsync(slotData, master); });
}

void SlotCommonView::Initialize(const EventMaster* master, Data slotData)
{
    if (_slotStartButton)
        OnPress(this, _slotStartButton, [=] { return OpenMachineAsync(master, slotData); });
    if (_requiredStockText)
        _requiredStockText->SetAmount(Player::GetStockNum(master->StockId));
    if (_requiredStockIcon)
        ShowTexture(StockMaster::Get(master->StockId)->GetFramelessIconAsync(), _requiredStockIcon);
    ShowMembers();
}

void SlotCommonView::ShowMembers()
{
    std::size_t place = 0;
    for (const int id : SlotRewardMaster::MemberCardIds()) {
        if (place == _sdCharaImages.size())
            return;
        const Card card{.Id = id};
        ShowTexture(card.LoadSDImageAsync(Card::SDPose::Good, true), _sdCharaImages[place++], LoadingLook::Transparent);
    }
}
