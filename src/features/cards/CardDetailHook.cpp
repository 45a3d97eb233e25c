#include "app/tutorial/TutorialManager.h"
#include "features/cards/CardDetailPopup.h"
#include "framework/popup/PopupCreator.h"
#include "master/cards/CardMaster.h"
#include "shared/objects/Card.h"
#include "ui/items/ItemDetails.h"

namespace {

Task<> ShowCardAsync(std::shared_ptr<Shared::Objects::Card> held)
{
    if (TutorialManager::IsTutorial())
        co_return;
    const auto card = Shared::Objects::Card::CreatePerfectCard(held->Id, CardIllustType::MaxLimitBreak);
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<CardDetailPopup>();
    co_await popup->ShowAsync(card);
}

const HookUp cardDetail(ItemDetails::ShowCardAsync, ShowCardAsync);

} // namespace
