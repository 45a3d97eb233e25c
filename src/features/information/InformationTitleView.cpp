#include "features/information/InformationTitleView.h"

REGISTER_COMPONENT(InformationTitleView);

void InformationTitleView::SetData(const Shared::Objects::Information& information)
{
    _titleText->SetText(information.Title);
    _categoryText->SetText(EnumText(information.Category));
    // A notice that is shown permanently may have no date.
    if (_dateText)
        _dateText->SetText(information.StartDate == Date() ? "" : information.StartDate.ToString("yyyy/MM/dd HH:mm"));
}
