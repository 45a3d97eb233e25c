#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "ui/sorting/SortFilterViewBase.h"

// The popup with the SortFilterViewBase of a list. Changes by the player are applied to the model at once, which then
// emits OnUpdateSetting(). In a layout:
//
//     <CardSortFilterPopUp size="1590 700">
//       <CardSortFilterView id="_viewBase" style="sortFilter"/>
//     </CardSortFilterPopUp>
template <class TView, class TModel> class SortFilterPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // The task ends when the popup has opened.
    Task<> ShowAsync(std::shared_ptr<SortFilterModel<TModel>> model)
    {
        SetTitle(PopupTitle());
        _viewBase->Edit(std::move(model));
        co_await AddCloseButtonAsync();
        co_await ShowAsync();
    }

protected:
    virtual CommonTextType PopupTitle() const { return CommonTextType::SortFilter; }

private:
    Wired<TView> _viewBase{this, "_viewBase"};
};
