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
    TransformExtensions::DestroyChildren(_icons->GetNode());
    for (const int attributeId : tower.AvailableAttributeIds) {
        const auto icon = CloneShown(_attributeIconPrefab, _icons->GetNode());
        icon->Show(attributeId);
    }
    for (const int characterId : tower.AvailableCharacterIds) {
        const auto icon = CloneShown(_characterIconPrefab, _icons->GetNode());
        const std::string path = Orvel::ADV::ADVFolderPath::GetCharacterIconPath(characterId);
        ShowTexture(path, icon, LoadingLook::Transparent);
    }

    // One row has room for six large icons, which is enough for all members of a band. If there are more than six
    // icons, they are small and stand in two rows.
    constexpr int MostInARow = 6;
    constexpr Vector2 Large{68, 68}, Small{36, 36};
    const int count = static_cast<int>(tower.AvailableAttributeIds.size() + tower.AvailableCharacterIds.size());
    _icons->SetColumns(count > MostInARow ? (count + 1) / 2 : MostInARow);
    _icons->SetCellSize(count > MostInARow ? Small : Large);
    _noCondition->SetActive(count == 0);
}
