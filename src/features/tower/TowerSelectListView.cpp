#include "features/tower/TowerSelectListView.h"

#include "engine/layout/CloneShown.h"
#include "framework/adv/ADVFolderPath.h"
#include "master/quests/TowerMaster.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/TransformExtensions.h"

REGISTER_COMPONENT(TowerSelectListCell);
REGISTER_COMPONENT(TowerSelectListView);

void TowerSelectListCell::UpdateData(const TowerSelectListData& data)
{
    const auto floors =
        TowerStageMaster::Where([&](const auto* floor) { return floor->TowerPrimaryKey == data.Master->Id; });
    _status->SetText(fmt::format("{}/{}", data.ClearedOrder, floors.size()));
    _completeText->SetActive(std::ssize(floors) == data.ClearedOrder);

    ShowTexture(data.Master->GetBannerPath(), _banner);
    ShowAdmission(*data.Master);
}

void TowerSelectListCell::ShowAdmission(const TowerMaster& tower)
{
    TransformExtensions::DestroyChildren(_iconContainer);
    for (const int attributeId : tower.AvailableAttributeIds) {
        const auto icon = CloneShown(_attributeIconPrefab, _iconContainer);
        icon->Show(attributeId);
    }
    for (const int characterId : tower.AvailableCharacterIds) {
        const auto icon = CloneShown(_characterIconPrefab, _iconContainer);
        const std::string path = Orvel::ADV::ADVFolderPath::GetCharacterIconPath(characterId);
        ShowTexture(path, icon, LoadingLook::Transparent);
    }
    _noCondition->SetActive(tower.AvailableAttributeIds.empty() && tower.AvailableCharacterIds.empty());
}
