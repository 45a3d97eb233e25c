#pragma once

#include "assets/sound/SoundExtensions.h"
#include "framework/popup/OpenPopup.h"
#include "ui/sorting/SortFilterButtonView.h"

// `getModel` returns the model that the list shows. It is called each time a button is pressed, because the list may
// show another model by then.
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
