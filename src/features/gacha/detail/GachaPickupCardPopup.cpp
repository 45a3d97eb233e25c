#include "features/gacha/detail/GachaPickupCardPopup.h"

#include "features/cards/detail/CardDetailPopupView.h"
#include "master/gacha/GachaMaster.h"
#include "ui/cards/CardNameView.h"

using Shared::Objects::Card;

REGISTER_COMPONENT(GachaPickupCardView);
REGISTER_COMPONENT(GachaPickupCardListView);
REGISTER_COMPONENT(GachaPickupCardPopup, QZVPopupContentBase);

void GachaPickupCardView::UpdateData(const std::shared_ptr<Card>& card)
{
    _nameView->Render(*card);
    _detailView->Render(*card);
    _disposable.End();
    _disposable =
        _detailView->OnIllustChanged().Subscribe(this, [this](const Card& shown) { _nameView->Render(shown); });
}

Task<> GachaPickupCardPopup::ShowAsync(const GachaMaster* gacha)
{
    SetTitle(CommonTextType::MemberDetail);
    std::vector<std::shared_ptr<Card>> cards;
    for (const CardMaster* master : gacha->PickUpCards()) {
        cards.push_back(Card::CreatePerfectCard(master->Id, CardIllustType::MaxLimitBreak));
        cards.back()->IllustType = CardIllustType::LimitBreak;
    }
    _listView->Initialize();
    _listView->SetList(std::move(cards));
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
