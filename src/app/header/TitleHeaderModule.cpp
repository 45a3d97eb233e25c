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
    // The header keeps its old texts until the next screen is ready. Until then, UpdateData() stores the new texts in
    // _coming. If the next screen sets no texts, the old texts stay, because _coming begins with them.
    if (IsInitialized())
        _coming = {_categoryText->Text(), _sceneNameText->Text()};
    return {};
}

void TitleHeaderModule::UpdateData(PopupText categoryName, PopupText sceneName)
{
    Words words{std::move(categoryName.text), std::move(sceneName.text)};
    if (_coming)
        _coming = std::move(words);
    else
        Show(words);
}

void TitleHeaderModule::Show(const Words& words)
{
    _categoryText->SetText(words.CategoryName);
    _sceneNameText->SetText(words.SceneName);
    _sceneNameText->GetNode()->Parent()->SetActive(!words.SceneName.empty());
}

void TitleHeaderModule::OnStart()
{
    OnPress(this, _tipsButton, [this] { return TipsPopUp::ShowAsync(CommonTextType::Help, _tipsPathFormat); });
    Watch(this, SceneManager::CurrentScene).Subscribe(this, [this](Ref<Orvel::Scene::IModule> screen) {
        OfferTipsOf(screen.As<QZVModuleBase>());
    });
    SceneManager::OnLeaving.Add(this, [this] {
        if (const auto words = std::exchange(_coming, std::nullopt))
            Show(*words);
    });
}

void TitleHeaderModule::OfferTipsOf(Ref<QZVModuleBase> screen)
{
    _tipsPathFormat = screen ? screen->TipsPathFormat() : "";
    _tipsButton->GetNode()->SetActive(screen && IsOnServer(Format(_tipsPathFormat, 0)));
}
