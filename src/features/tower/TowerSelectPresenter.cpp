#include "features/tower/TowerSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "features/shop/ShopCategoryCarousel.h"
#include "features/tower/TowerSelectListView.h"
#include "features/tower/TowerSelectSaveData.h"
#include "features/tower/TowerStageSelectPresenter.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "master/quests/TowerMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/ITowerService.h"
#include "shared/helpers/Collections.h"

REGISTER_COMPONENT(TowerSelectPresenter, StandardSceneBase);

namespace {

Task<> EnterAsync(const TowerMaster* tower)
{
    const bool admitsAny = std::ranges::any_of(
        Player::Data->Inventory.Cards, [&](const auto& entry) { return tower->IsAvailable(entry.second->Master()); });
    if (!admitsAny)
        return Popup(CommonTextType::FloorNotAvailableTitle).ShowOkPopupAsync(CommonTextType::FloorNotAvailableText);
    return SceneManager::LoadSceneAsync<TowerStageSelectPresenter>(
        [tower](Ref<TowerStageSelectPresenter> screen) { return screen->InitializeAsync(tower); });
}

} // namespace

Task<> TowerSelectPresenter::InitializeAsync(std::shared_ptr<ShopCategoryCarouselContext> context)
{
    _titleHeaderModule->UpdateData(CommonTextType::Tower, CommonTextType::FloorSelect);
    const auto cleared = co_await ApiClient::Create<Shared::Services::ITowerService>().GetStatusAsync();

    _listView->Initialize();
    SoundExtensions::AddSE(_listView->OnSelected()).Subscribe(this, [](const TowerSelectListData& chosen) {
        EnterAsync(chosen.Master).Forget();
    });

    std::vector<ShopCategoryCarousel::Goods<TowerSelectListData>> towers;
    for (const TowerMaster* tower : TowerMaster::GetList())
        if (tower->IsValidTerm())
            towers.push_back(
                {tower->Id, tower->Category, {tower, Orvel::Extensions::GetOrDefault(cleared, tower->Id)}});
    const auto seen = std::make_shared<TowerSelectSaveData>(TowerSelectSaveData::Load());
    _carousel->SetDataAndOnDataSelected(towers, seen, context)
        .Subscribe(this, [this](const std::vector<TowerSelectListData>& selected) { _listView->SetList(selected); });
}

namespace {

// The link scene:TowerSelect[,CATEGORY]. CATEGORY is the name of the tab to open.
const SceneLink towerSelectLink("TowerSelect", [](const LinkItems& items) {
    const auto context = std::make_shared<ShopCategoryCarouselContext>(items.Text(1));
    return SceneLink::With<TowerSelectPresenter>([context](auto screen) { return screen->InitializeAsync(context); });
});

class TowerSelectDebugStarter : public DebugStarterBase<TowerSelectPresenter> {
    Task<> InitializeAsync(Ref<TowerSelectPresenter> screen) override { return screen->InitializeAsync(_context); }

    std::shared_ptr<ShopCategoryCarouselContext> _context = std::make_shared<ShopCategoryCarouselContext>();
};

} // namespace

REGISTER_COMPONENT(TowerSelectDebugStarter);
