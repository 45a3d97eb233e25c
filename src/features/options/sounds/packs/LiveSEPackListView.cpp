#include "features/options/sounds/packs/LiveSEPackListView.h"

#include "features/options/sounds/LiveSEPackSaveData.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(LiveSEPackListView);

namespace {

constexpr float OneLineScale = 1.6f;

} // namespace

void LiveSEPackListView::Initialize(std::shared_ptr<LiveSEPackSaveData> saveData)
{
    SelectableVerticalGridListManager::Initialize();
    _defaultPadding = _padding;
    OnPress(this, _changeColumnCountButton, [this, saveData] {
        ChangeColumnCount();
        saveData->PackListColumnCount = _isOneLine ? 1 : 2;
        saveData->Save();
    });
}

void LiveSEPackListView::Select(LiveSEPackModel::Pointer model)
{
    _selectedModel = model;
    for (const LiveSEPackModel::Pointer& pack : _dataList)
        pack->IsSelected = pack == model;

    const auto found = std::ranges::find(_dataList, model);
    if (found == _dataList.end())
        return UpdateViews();
    UpdateSelection(static_cast<int>(found - _dataList.begin()),
                    {.Mode = _isOneLine ? ScrollSnapMode::Center : ScrollSnapMode::ClosestContentsRect,
                     .SnapDuration = 0.05f,
                     .EaseType = Ease::OutCubic});
}

void LiveSEPackListView::ChangeColumnCount()
{
    _isOneLine = !_isOneLine;
    const float scale = _isOneLine ? OneLineScale : 1 / OneLineScale;
    _itemSize = _itemSize * scale;
    _spacing = *_spacing * scale;
    _itemAndSpacingSize = _itemSize + *_spacing;
    _padding = _isOneLine ? Vector2{(_viewPort->Width() - _itemSize.x) / 2, _defaultPadding.y} : _defaultPadding;
    _changeColumnCountButtonImage->SetPicture(_columnCountSprites->at(_isOneLine ? 0 : 1));

    SetList(_dataList);
    Select(_selectedModel);
}
