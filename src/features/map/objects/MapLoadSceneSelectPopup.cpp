#include "features/map/objects/MapLoadSceneSelectPopup.h"

#include "app/links/CustomHrefCommand.h"
#include "core/Format.h"
#include "engine/layout/CloneShown.h"
#include "engine/text/Label.h"
#include "master/quests/QuestMaster.h"
#include "master/quests/TowerMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MapLoadSceneSelectCellView);
REGISTER_COMPONENT(MapLoadSceneSelectPopup, QZVPopupContentBase);

std::pair<std::string, std::string> MapLoadSceneSelectCellView::GetContext(const LoadSceneData& data)
{
    switch (data.SceneType) {
    case LoadSceneType::Quest:
        return {QuestMapMaster::QuestBannerUrl(data.Id), GetText(CommonTextType::QuestTitle)};
    case LoadSceneType::Tower: {
        const TowerMaster* tower = TowerMaster::GetOrDefault(data.Id);
        return {tower ? tower->GetBannerPath() : "", GetText(CommonTextType::Tower)};
    }
    case LoadSceneType::None:
        break;
    }
    return {};
}

void MapLoadSceneSelectCellView::Setup(const LoadSceneData& data)
{
    _data = data;
    const auto [banner, text] = GetContext(data);
    _text->SetText(text);
    if (!banner.empty())
        ShowTexture(banner, _bannerImage);
    OnPress(this, _button, [this] { _onClick.Emit(_data); });
}

Task<> MapLoadSceneSelectPopup::ShowAsync(std::string title, std::vector<LoadSceneData> entries)
{
    SetTitle(title);
    for (const LoadSceneData& entry : entries) {
        if (entry.SceneType == LoadSceneType::None)
            continue;
        const auto cell = CloneShown(_viewBase);
        cell->Setup(entry);
        cell->OnClick().Subscribe(this, [this](const LoadSceneData& chosen) { LeaveForAsync(this, chosen).Forget(); });
    }
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}

// Closes the popup, and then opens the chosen screen. Static, because a coroutine of the popup itself would end as soon
// as the popup is hidden.
Task<> MapLoadSceneSelectPopup::LeaveForAsync(Ref<MapLoadSceneSelectPopup> popup, LoadSceneData entry)
{
    co_await popup->HideAsync();
    LoadScene(entry);
}

void MapLoadSceneSelectPopup::LoadScene(const LoadSceneData& entry)
{
    if (entry.SceneType == LoadSceneType::Quest) {
        CustomHrefCommand::Execute(Format("scene:QuestMap,{0}", entry.Id));
        return;
    }
    const TowerMaster* tower = TowerMaster::GetOrDefault(entry.Id);
    const bool isOpen = tower && tower->IsValidTerm();
    CustomHrefCommand::Execute(isOpen ? Format("scene:TowerStageSelect,{0}", tower->Id) : "scene:TowerSelect");
}
