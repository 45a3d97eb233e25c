#pragma once

#include "assets/sound/SoundExtensions.h"
#include "framework/popup/OpenPopup.h"
#include "ui/sorting/SortFilterButtonView.h"

// Connects the two buttons in the bar above a list. One button reverses the order of the list. The other opens the
// popup for sorting and filtering. `getModel` is called each time a button is pressed.
template <class Popup, class GetModel>
void ConnectSortButtons(auto* owner, Ref<SortFilterButtonView> bar, GetModel getModel)
{
    SoundExtensions::AddSE(bar->OnClickSortDirectionButton()).Add(owner, [getModel] {
        getModel()->ToggleSortDirection();
    });
    SoundExtensions::AddSE(bar->OnClickSortTypeButton()).Add(owner, [getModel] {
        OpenPopupAsync<Popup>(getModel()).Forget();
    });
}
