#include "features/club/customize/ClubCustomizeRecommendPopUp.h"

#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(ClubCustomizeRecommendPopUp, QZVPopupContentBase);

Task<> ClubCustomizeRecommendPopUp::OpenAsync()
{
    SetTitle(CommonTextType::ClubCustomizeRecommend);
    for (const auto* group : {&_unitToggles, &_attributeToggles, &_parameterToggles}) {
        ToggleExtensions::ResetToggles(*group);
        ToggleExtensions::OnSelectChanged(*group);
    }
    co_await AddCancelButtonAsync();
    co_await AddButtonAsync(CommonTextType::Decide, [this] {
        _answer.Give(ClubItemPriorities{
            .Unit = ToggleExtensions::GetOnIndex(_unitToggles),
            .Attribute = ToggleExtensions::GetOnIndex(_attributeToggles),
            .Parameter = ToggleExtensions::GetOnIndex(_parameterToggles),
        });
    });
    co_await ShowAsync();
}
