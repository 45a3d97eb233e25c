#pragma once

#include "features/options/sounds/packs/LiveSEPackCell.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class LiveSEPackSaveData;

// Shows the packs in two columns, or in one column with larger cells. The cells in the layout must have the size for
// two columns.
class LiveSEPackListView : public SelectableVerticalGridListManager<LiveSEPackCell, LiveSEPackModel::Pointer> {
public:
    void Initialize(std::shared_ptr<LiveSEPackSaveData> saveData);
    // Marks this pack and scrolls to it. With null, no pack is marked.
    void Select(LiveSEPackModel::Pointer model);
    void ChangeColumnCount();

private:
    Wired<Button> _changeColumnCountButton{this, "_changeColumnCountButton"};
    Wired<Image> _changeColumnCountButtonImage{this, "_changeColumnCountButtonImage"};
    // The first picture is shown while the list has one column, the second while it has two.
    Setting<std::vector<std::shared_ptr<Picture>>> _columnCountSprites{this, "_columnCountSprites"};
    LiveSEPackModel::Pointer _selectedModel;
    Vector2 _defaultPadding;
    bool _isOneLine = false;
};
