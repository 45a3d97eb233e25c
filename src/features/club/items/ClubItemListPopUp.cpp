#include "features/club/items/ClubItemListPopUp.h"

#include "app/links/LinkTargets.h"
#include "engine/layout/CloneShown.h"
#include "engine/layout/Layouts.h"
#include "features/club/customize/ClubCustomizePresenter.h"
#include "features/club/items/ClubItemDetailPopUp.h"
#include "features/club/items/ClubItemListPopUpEffectCell.h"
#include "features/club/items/ClubItemListPopUpItemCell.h"
#include "framework/popup/OpenPopup.h"
#include "shared/Player.h"
#include "shared/helpers/StringExtensions.h"
#include "ui/extensions/TransformExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

class ClubUpgradeItemPresenter;
using Shared::Objects::ClubDeck;

REGISTER_COMPONENT(ClubItemListPopUp, QZVPopupContentBase);
REGISTER_COMPONENT(ClubItemListPopUp::EffectCells).Named("ClubEffectCells");

Task<Ref<ClubItemListPopUp>> ClubItemListPopUp::CreateForAsync(std::string name)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<ClubItemListPopUp>();
    popup->SetTitle(CommonTextType::ClubItemList, Orvel::Extensions::UnableRichText(name));
    co_await popup->AddCloseButtonAsync();
    co_return popup;
}

Task<> ClubItemListPopUp::OpenAsync(int deckId)
{
    const auto popup = co_await CreateForAsync(Player::Data->ClubDecks.at(deckId).Name);
    co_await popup->ShowAsync(Player::Data->ClubDecks.at(deckId));
}

Task<> ClubItemListPopUp::ShowAsync(const ClubDeck& deck)
{
    if (deck.DeckId != Player::Data->ClubEffectDeckId)
        SetAttention(CommonTextType::ApplyClubItemEffectInLiveDescription);
    return ShowAsync(Player::Data->GetClub(deck.DeckId).Items);
}

Task<> ClubItemListPopUp::ShowAsync(Items items)
{
    ToggleExtensions::SetTabContent(_tab->Create({CommonTextType::Items, CommonTextType::Effect}), _tabContents);

    for (const auto& [spotId, item] : items) {
        const Ref<ClubItemListPopUpItemCell> cell = CloneShown(_itemBase);
        const auto show = [cell, spotId, item] { cell->SetDataAsync(spotId, item).Forget(); };
        show();
        ClubItemDetailPopUp::OnUpdate().Subscribe(cell.Get(), show);
    }
    _itemEmptyMessage->SetActive(items.empty());
    ShowEffects(items);
    ClubItemDetailPopUp::OnUpdate().Subscribe(this, [this, items] { ShowEffects(items); });
    return ShowAsync();
}

void ClubItemListPopUp::ShowEffects(const Items& items)
{
    OrderedMap<std::pair<ClubItemTargetType, int>, float> sums;
    for (const auto& [spotId, item] : items) {
        if (const ClubItemDetailMaster* detail = item->GetDetail())
            sums[{detail->TargetType, detail->TargetId}] += detail->EffectValue;
    }

    const auto cell = Layouts::Load<ClubItemListPopUpEffectCell>("ClubItemListPopUpEffectCell");
    bool isEmpty = true;
    for (const Ref<EffectCells>& section : _effectCells) {
        section->SetActive(false);
        TransformExtensions::DestroyChildren(section->Cells);
        for (const auto& [target, sum] : sums) {
            if (target.first != *section->Type)
                continue;
            section->SetActive(true);
            isEmpty = false;
            Instantiate(cell, section->Cells)->SetData(target.first, target.second, sum);
        }
    }
    _effectEmptyMesssage->SetActive(isEmpty);
}

void ClubItemListPopUp::SetAttention(CommonTextType type, std::string prefix)
{
    const ClubDeck& effective = Player::Data->ClubDecks.at(Player::Data->ClubEffectDeckId);
    const std::string text = Format(type, prefix, Orvel::Extensions::UnableRichText(effective.Name));
    for (const Ref<Label>& information : {Ref<Label>(_itemTabInformation), Ref<Label>(_effectTabInformation)}) {
        information->SetActive(true);
        information->SetText(text);
    }
}

Task<> ClubItemListPopUp::AddUpgradeButtonAsync()
{
    const auto upgrade = co_await AddCloseButtonAsync(CommonTextType::Upgrade, true);
    upgrade->GetButton()->OnClick.Add(Owner::Program(),
                                      [] { SceneManager::LoadSceneAsync<ClubUpgradeItemPresenter>().Forget(); });
}

namespace {

// Shows the club deck whose effects count in lives, with buttons to edit it and to upgrade items.
Task<> ShowEffectDeckAsync(Ref<Component> content, LinkItems)
{
    const auto popup = content.As<ClubItemListPopUp>();
    popup->SetTitle(CommonTextType::ClubEffectConfirm);
    co_await popup->AddCloseButtonAsync();
    const auto edit = co_await popup->AddCloseButtonAsync(CommonTextType::Edit, true);
    edit->GetButton()->OnClick.Add(Owner::Program(), [] { ClubCustomizePresenter::OpenAsync(true).Forget(); });
    co_await popup->AddUpgradeButtonAsync();
    co_await popup->ShowAsync(Player::Data->ClubDecks.at(Player::Data->ClubEffectDeckId));
}

const PopupLink clubEffects("ClubItemListPopUp", ShowEffectDeckAsync);

} // namespace
