#pragma once

#include "engine/canvas/Grid.h"
#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class AttributeIcon;
struct TowerMaster;

struct TowerSelectListData {
    const TowerMaster* Master = nullptr;
    int ClearedOrder = 0; // how many floors the player has cleared
};

// One tower in the list: its banner, how many floors the player has cleared, and which cards may enter.
class TowerSelectListCell : public SelectableListItemViewBase<TowerSelectListData> {
public:
    void UpdateData(const TowerSelectListData& tower) override;

private:
    void ShowAdmission(const TowerMaster& tower);

    Wired<TextureImage> _banner{this, "_banner"};
    Wired<Label> _status{this, "_status"};
    Wired<Node> _completeText{this, "_completeText"};
    Wired<AttributeIcon> _attributeIconPrefab{this, "_attributeIconPrefab"};
    Wired<TextureImage> _characterIconPrefab{this, "_characterIconPrefab"};
    Wired<Grid> _icons{this, "_icons"};
    Wired<Node> _noCondition{this, "_noCondition"};
};

class TowerSelectListView : public SelectableVerticalGridListManager<TowerSelectListCell, TowerSelectListData> {};
