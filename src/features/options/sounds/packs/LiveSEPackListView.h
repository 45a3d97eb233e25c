#pragma once

#include "features/options/sounds/packs/LiveSEPackCell.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class LiveSEPackSaveData;

// The packs, in two columns or, larger, in one. The layout has to give just that.
class LiveSEPackListView : public SelectableVerticalGridListManager<LiveSEPackCell, LiveSEPackModel::Pointer> {
public:
    void Initialize(std::shared_ptr<LiveSEPackSaveData> saveData);
    // Marks it and scrolls to it. Null clears the mark.
    void Select(LiveSEPackModel::Pointer model);
    void ChangeColumnCount();

private:
    Wired<Button> _changeColumnCountButton{this, "_changeColumnCountButton"};
    Wired<Image> _changeColumnCountButtonImage{this, "_changeColumnCountButtonImage"};
    // For one column and for two.
    Setting<std::vector<std::shared_ptr<Picture>>> _columnCountSprites{this, "_columnCountSprites"};
    LiveSEPackModel::Pointer _selectedModel;
    Vector2 _defaultPadding;
    bool _isOneLine = false;
};
