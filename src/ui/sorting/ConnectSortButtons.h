#pragma once

#include "assets/sound/SoundExtensions.h"
#include "framework/popup/OpenPopup.h"
#include "ui/sorting/SortFilterButtonView.h"

// Lets the bar above a list turn its order round, and open the popup with all that can be chosen. Both ask for the
// model when they are pressed.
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
