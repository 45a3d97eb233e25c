#include "features/club/items/ClubItemView.h"

#include "features/club/items/ClubItemAbilityIconsView.h"
#include "features/club/items/ClubItemDetailPopUp.h"
#include "framework/popup/OpenPopup.h"
#include "master/club/ClubItemMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/buttons/HoldButton.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/LoopText.h"

using Shared::Objects::ClubItem;

REGISTER_COMPONENT(ClubItemView);

namespace {

std::string SpotNames(const ClubItemMaster* item)
{
    std::vector<std::string> names;
    for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList()) {
        if (spot->CanSet(item->Spot()))
            names.push_back(spot->Name);
    }
    return fmt::to_string(fmt::join(names, GetText(CommonTextType::ListItemBullet)));
}

std::string EffectOf(const ClubItemDetailMaster* level)
{
    return level ? level->GetEffectString() : GetText(CommonTextType::None);
}

} // namespace

Task<> ClubItemView::SetDataAsync(Item item, ClubItemViewOptions options)
{
    const ClubItemMaster* master = item->Master();
    ShowLevel(*item, options.ShowsNextLevel);
    if (_nameText) {
        _nameText->SetText(master->Name);
        if (options.RunsName)
            _nameText->Play();
    }
    if (_spotText)
        _spotText->SetText(SpotNames(master));
    if (_descriptionText)
        _descriptionText->SetText(master->Description);
    if (_detailButton) {
        _onHoldDisposable.End();
        _onHoldDisposable = _detailButton->OnHold().Subscribe(
            this, [item, options] { OpenPopupAsync<ClubItemDetailPopUp>(item, options).Forget(); });
    }
    if (_abilityIconsView)
        _abilityIconsView->SetDataAsync(item).Forget();

    std::vector<Task<>> icons;
    for (const Ref<TextureImage>& icon : {Ref<TextureImage>(_icon), Ref<TextureImage>(_nextLevelIcon)}) {
        if (icon)
            icons.push_back(TextureExtensions::BindAsync(master->GetIconAsync(), icon));
    }
    return WhenAll(std::move(icons));
}

void ClubItemView::ShowLevel(const ClubItem& item, bool showsNextLevel)
{
    constexpr int FirstLevelOfSeveral = 2;
    const ClubItemMaster* master = item.Master();
    if (_levelText)
        _levelText->SetText(Format(*_levelFormat, item.Level));
    if (_levelTextObject)
        _levelTextObject->SetActive(item.Level > 0 && master->GetDetail(FirstLevelOfSeveral));
    if (_effectText)
        _effectText->SetText(EffectOf(item.GetDetail()));
    if (_nextLevelText) {
        _nextLevelText->SetActive(showsNextLevel);
        _nextLevelText->SetNumber(item.Level + 1);
    }
    if (_nextLevelEffectText)
        _nextLevelEffectText->SetText(showsNextLevel ? EffectOf(master->GetDetail(item.Level + 1)) : "");
}
