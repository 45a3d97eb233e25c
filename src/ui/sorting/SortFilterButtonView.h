#pragma once

#include "engine/graphics/Image.h"
#include "engine/widgets/Button.h"
#include "ui/sorting/AnyEnumMember.h"
#include "ui/sorting/SortFilterSetting.h"

namespace Engine {
class Label;
}

// The bar above a list. It shows how the list is sorted, and whether a filter is active.
class SortFilterButtonView : public Component {
public:
    Event<>& OnClickSortTypeButton() { return _sortTypeButton->OnClick; }
    Event<>& OnClickSortDirectionButton() { return _sortDirectionButton->OnClick; }

    void SetButtonTexts(AnyEnumMember type, SortDirection direction, bool isFilterEnable);

private:
    Wired<Image> _filterIcon{this, "_filterIcon", Optional};
    Setting<std::shared_ptr<Picture>> _filterEnableIcon{this, "_filterEnableIcon"};
    Setting<std::shared_ptr<Picture>> _filterDisableIcon{this, "_filterDisableIcon"};
    Wired<Button> _sortTypeButton{this, "_sortTypeButton"};
    Wired<Label> _sortTypeText{this, "_sortTypeText"};
    Wired<Button> _sortDirectionButton{this, "_sortDirectionButton"};
    Wired<Label> _sortDirectionText{this, "_sortDirectionText"};
    Setting<Color> _filterEnableColor{this, "_filterEnableColor", Color{217 / 255.0f, 50 / 255.0f, 217 / 255.0f}};
    Setting<Color> _filterDisableColor{this, "_filterDisableColor", Color{43 / 255.0f, 18 / 255.0f, 85 / 255.0f}};
    // Replaces `_sortTypeText` while a filter is active.
    Wired<Label> _sortTypeEnableText{this, "_sortTypeEnableText", Optional};
};
