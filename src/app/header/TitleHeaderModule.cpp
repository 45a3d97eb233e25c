#include "app/header/TitleHeaderModule.h"

#include "assets/downloads/RevisionManager.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(TitleHeaderModule, FadeModuleBase);

namespace {

bool IsOnServer(const std::string& path)
{
    const auto revisions = RevisionManager::Instance();
    return revisions && revisions->HasServerItems() && revisions->ServerItems().contains(path);
}

} // namespace

Task<> TitleHeaderModule::OnChangeSceneAsync()
{
    _wasShown = _strip->IsActive();
    _formerCategoryName = _categoryText->Text();
    _formerSceneName = _sceneNameText->Text();
    _strip->SetActive(true);
    return {};
}

void TitleHeaderModule::OnChangeSceneFailed()
{
    _strip->SetActive(_wasShown);
    UpdateData(_formerCategoryName, _formerSceneName);
}

void TitleHeaderModule::UpdateData(PopupText categoryName, PopupText sceneName)
{
    _categoryText->SetText(categoryName.text);
    _sceneNameText->SetText(sceneName.text);
    _sceneNameText->GetNode()->Parent()->SetActive(!sceneName.text.empty());
}

void TitleHeaderModule::OnStart()
{
    OnPress(this, _tipsButton, [this] { return TipsPopUp::ShowAsync(CommonTextType::Help, _tipsPathFormat); });
    Watch(this, SceneManager::CurrentScene).Subscribe(this, [this](Ref<Orvel::Scene::IModule> screen) {
        OfferTipsOf(screen.As<QZVModuleBase>());
    });
}

void TitleHeaderModule::OfferTipsOf(Ref<QZVModuleBase> screen)
{
    _tipsPathFormat = screen ? screen->TipsPathFormat() : "";
    _tipsButton->GetNode()->SetActive(screen && IsOnServer(Format(_tipsPathFormat, 0)));
}
