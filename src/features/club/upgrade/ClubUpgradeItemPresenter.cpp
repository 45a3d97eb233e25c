#include "features/club/upgrade/ClubUpgradeItemPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/tasks/Waits.h"
#include "features/club/items/ClubItemDetailPopUp.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/club/upgrade/ClubUpgradeItemListView.h"
#include "framework/appbase/Popup.h"
#include "framework/input/WithInput.h"
#include "framework/popup/OpenPopup.h"

REGISTER_COMPONENT(ClubUpgradeItemPresenter, ClubEditSceneBase);

static const SceneLink clubUpgradeItemLink("ClubUpgradeItem");

Task<> ClubUpgradeItemPresenter::InitializeAsync()
{
    co_await TutorialManager::OnLoadClubTutorialScene();
    const ClubItemSpotMaster* first =
        ClubItemSpotMaster::FirstOrDefault([](const auto* spot) { return ClubUpgradeItemListView::CanUpgrade(spot); });
    if (!first) {
        co_await WithInputAsync([] { return Popup().ShowOkPopupAsync(CommonTextType::NoUpgradeClubItem); });
        co_await CancelHere();
    }
    _titleHeaderModule->UpdateData(CommonTextType::Club, CommonTextType::ClubItemUpgrade);
    _model = std::make_shared<ClubCustomizeModel>(ClubCustomizeModel::Purpose::Upgrade);
    _model->SelectedSpot.Set(first);

    _backgroundModule = co_await ClubBackgroundModule::GetInstanceAsync();
    co_await _backgroundModule->SetAsync({}, {}, ClubCharacter::SDPose::Normal, true);

    _itemList->Initialize(_model);
    SoundExtensions::AddSE(_itemList->OnSelected()).Subscribe(this, [](const ClubItemView::Item& item) {
        OpenPopupAsync<ClubItemDetailPopUp>(item).Forget();
    });
    ClubItemDetailPopUp::OnUpdate().Subscribe(this, [this] { _itemList->UpdateViews(); });
    _model->SelectedSpot.Subscribe(this, [this](const ClubItemSpotMaster*) {
        _itemList->UpdateView();
        PlayEffectSelectedSpotAsync().Forget();
    });
}
