#include "features/events/medley/EventSpecificSelectPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "features/events/medley/EventMedleySelectListView.h"

REGISTER_COMPONENT(EventSpecificSelectPopup, QZVPopupContentBase);

Task<EventSpecificSelectPopup::Choice>
EventSpecificSelectPopup::ShowAsync(std::vector<EventMedleySelectCellModel> setlists)
{
    return _answer.WhenClosedAsync(OpenAsync(std::move(setlists)));
}

Task<> EventSpecificSelectPopup::OpenAsync(std::vector<EventMedleySelectCellModel> setlists)
{
    SetTitle(CommonTextType::ChallengeMusicMedleyChange);
    _listView->Initialize();
    _listView->SetList(std::move(setlists));
    SoundExtensions::AddSE(_listView->OnSelected()).Subscribe(this, [this](const EventMedleySelectCellModel& chosen) {
        _answer.Give(chosen);
    });
    co_await AddCancelButtonAsync();
    co_await ShowAsync();
}
