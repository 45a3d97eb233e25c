#include "features/club/items/ClubItemDetailPopUp.h"

#include "features/club/items/ClubItemBuyPopup.h"
#include "features/club/items/ClubLiveDemo.h"
#include "framework/popup/OpenPopup.h"
#include "master/club/ClubItemMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/Player.h"
#include "shared/api/IClubService.h"
#include "ui/items/ItemDetails.h"

using Shared::Objects::ClubItem;
using Shared::Services::IClubService;

REGISTER_COMPONENT(ClubItemDetailPopUp, QZVPopupContentBase);

namespace {

Task<> SetEffectTypeAsync(std::shared_ptr<ClubItem> item, ClubItemEffectType type)
{
    co_await ApiClient::Create<IClubService>().SetEffectTypeAsync(item->Id, type);
    item->EffectType = type;
}

Task<> ShowClubItemAsync(int clubItemId)
{
    return OpenPopupAsync<ClubItemDetailPopUp>(ClubItem::CreatePerfectClubItem(clubItemId, true),
                                               ClubItemViewOptions());
}

const HookUp clubItemDetail(ItemDetails::ShowClubItemAsync, ShowClubItemAsync);

} // namespace

Subject<>& ClubItemDetailPopUp::OnUpdate()
{
    static Subject<> updates;
    return updates;
}

Task<> ClubItemDetailPopUp::ShowAsync(Item item, ClubItemViewOptions options)
{
    _item = std::move(item);
    _options = std::move(options);
    _options.RunsName = true;
    co_await UpdateDataAsync();

    _special->SetActive(_item->Master()->HasSpecialEffect() && !_item->Master()->Spot()->IsDisk());
    OnPress(this, _specialButton, [this] { return ToggleEffectTypeAsync(); });
    OnPress(this, _specialButtonOn, [this] { return ToggleEffectTypeAsync(); });
    OnPress(this, _demoButton, [this] { return ShowClubLiveDemoAsync(_item); });

    co_await AddCloseButtonAsync();
    if (!IsPreview() && !_options.ShowsNextLevel && _item->HasNextLevel()) {
        const Ref<Button> upgrade = co_await AddButtonAsync(CommonTextType::Upgrade, [this] { return UpgradeAsync(); });
        _upgradeButton = upgrade->GetNode()->FindAbove<ButtonElement>();
    }
    _level->SetActive(!IsPreview());
    _maxLevelWarningText->SetActive(IsPreview() && _item->Level > 1 && !_item->HasNextLevel());
    co_await ShowAsync();
}

bool ClubItemDetailPopUp::IsPreview() const
{
    return _item->Level > 0 && Player::FindClubItem(_item->Id) != _item;
}

Task<> ClubItemDetailPopUp::UpdateDataAsync()
{
    SetTitle(_item->Master()->Name);
    _specialButtonOn->SetActive(_item->EffectType == ClubItemEffectType::Special);
    _specialButton->SetInteractable(_item->CanUseSpecialEffect());
    _specialLockedIcon->SetActive(!_item->CanUseSpecialEffect());
    return _itemView->SetDataAsync(_item, {.ShowsNextLevel = _options.ShowsNextLevel, .RunsName = true});
}

Task<> ClubItemDetailPopUp::ToggleEffectTypeAsync()
{
    const bool wasNormal = _item->EffectType == ClubItemEffectType::Normal;
    const ClubItemEffectType type = wasNormal ? ClubItemEffectType::Special : ClubItemEffectType::Normal;
    if (IsPreview())
        _item->EffectType = type;
    else
        co_await SetEffectTypeAsync(_item, type);
    co_await UpdateDataAsync();
    OnUpdate().Emit();
}

Task<> ClubItemDetailPopUp::UpgradeAsync()
{
    if (!co_await ClubItemBuyPopup::StartAsync(_item))
        co_return;
    _item = Player::FindClubItem(_item->Id);
    OnUpdate().Emit();
    _upgradeButton->SetActive(_item->HasNextLevel());
    co_await UpdateDataAsync();
}
