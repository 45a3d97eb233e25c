#include "ui/sorting/SortFilterButtonView.h"

#include "engine/text/Label.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(SortFilterButtonView);

void SortFilterButtonView::SetButtonTexts(AnyEnumMember type, SortDirection direction, bool isFilterEnable)
{
    _sortTypeText->SetText(type.Text());
    _sortTypeText->SetColor(isFilterEnable ? _filterEnableColor : _filterDisableColor);
    _sortDirectionText->SetText(GetText(direction == SortDirection::Ascending ? CommonTextType::AscendingOrder
                                                                              : CommonTextType::DescendingOrder));
    if (_filterIcon)
        _filterIcon->SetPicture(isFilterEnable ? _filterEnableIcon : _filterDisableIcon);
    if (_sortTypeEnableText) {
        _sortTypeEnableText->SetText(type.Text());
        _sortTypeEnableText->SetActive(isFilterEnable);
        _sortTypeText->SetActive(!isFilterEnable);
    }
}
