#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/savedata/SaveData.h"
#include "ui/savedata/CheckableSaveData.h"
#include "ui/sorting/FilterItem.h"
#include "ui/sorting/FilterTypes.h"
#include "ui/sorting/SortFilterSetting.h"

enum class CardParameterType;
struct CardMaster;
class CheckBoxPanel;
class SortFilterRadioButton;
namespace Engine {
class Toggle;
}

// What the gallery's list of cards remembers: how it is sorted, and which cards have been looked at.
struct GalleryCardsSaveData : CheckableSaveData<GalleryCardsSaveData> {
    SortFilterSetting Setting;

    std::vector<int> ValidIds() const override;
    static const RecordTable<GalleryCardsSaveData>& Describe();
};

// Edits the setting of the gallery's list of cards.
class GallerySortPopup : public QZVPopupContentBase {
public:
    // A setting's sort type is an index into these; its groups are those of Filters, in the order of CardFilterType.
    static std::span<const CardParameterType> SortTypes();
    static std::vector<std::vector<FilterItem<const CardMaster*>>> Filters();

    Task<> EditAsync(SortFilterSetting setting, std::function<void(SortFilterSetting)> onEdit);

private:
    Wired<SortFilterRadioButton> _sortButton{this, "_sortButton"};
    Wired<CheckBoxPanel[]> _panels{this, "_panels"};
};
