#include "features/profile/honors/HonorPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/CustomHrefCommand.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "features/profile/ProfileHelper.h"
#include "features/profile/honors/HonorEquipmentTab.h"
#include "features/profile/honors/HonorListScrollView.h"
#include "features/shop/SubscriptionIAPManager.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

class HonorDebugStarter : public DebugStarterBase<HonorPresenter> {};

REGISTER_COMPONENT(HonorPresenter, DisableTransitionSceneBase);
REGISTER_COMPONENT(HonorDebugStarter);

static const SceneLink honorLink("Honor");

Task<> HonorPresenter::InitializeAsync()
{
    const bool canEquipR2XPass = co_await SubscriptionIAPManager::IsSubscribedR2XPassAsync();
    _model = std::make_shared<HonorModel>(canEquipR2XPass);
    _model->OnUpdate().Subscribe(this, [this] { Refresh(); });
    _titleHeaderModule->UpdateData(CommonTextType::Honor, CommonTextType::Select);

    _equipmentTab->OnSelect().Subscribe(this, [this](int slot) { _model->SelectEquip(slot); });
    _equipmentTab->OnRemove().Subscribe(this, [this] { _model->Equip(nullptr); });
    _scrollView->Initialize(_model);
    SoundExtensions::AddSE(_scrollView->OnSelected()).Subscribe(this, [this](const HonorMaster* honor) {
        _model->SelectList(honor);
    });
    ToggleExtensions::OnSelectChanged(_typeTab->Create<HonorType>()).Subscribe(this, [this, canEquipR2XPass](int tab) {
        _model->SelectType(HonorType{tab});
        _scrollView->SetList(_model->List());
        _r2xpassOffer->SetActive(HonorType{tab} == HonorType::R2XPass && !canEquipR2XPass);
    });
    OnPress(this, _okButton, [this] { return SaveAsync(); });
    OnPress(this, _r2xpassButton, [this] { return OpenPassShopAsync(); });
    co_await DisableTransitionSceneBase::InitializeAsync();
}

bool HonorPresenter::IsChanged() const
{
    return _model->HasChangeEquip();
}

void HonorPresenter::Refresh()
{
    _equipmentTab->UpdateView(_model->Equipped(), _model->SelectedEquipIndex());
    _scrollView->UpdateViews();
    _okButton->SetInteractable(!_model->Worn().empty() && _model->HasChangeEquip());
}

Task<> HonorPresenter::SaveAsync()
{
    _model->SelectList(nullptr);
    _model->SelectEquip(std::nullopt);
    co_await ProfileHelper::ChangeHonorAsync(_model->Worn());
    BackButtonModule::CheckAndBack();
}

Task<> HonorPresenter::OpenPassShopAsync()
{
    if (!IsChanged() || co_await ConfirmLossAsync("確認", CommonTextType::MoveSceneWithoutSavingChangesConfirm))
        CustomHrefCommand::Execute("scene:DiamondShop,1");
}
