#include "features/music/presents/MusicsPresentInfoPopup.h"

#include "features/music/presents/MusicPresentInfoCell.h"
#include "framework/list/VerticalGridListManager.h"

class MusicsPresentInfoListView : public VerticalGridListManager<MusicPresentInfoCell, int> {};

REGISTER_COMPONENT(MusicsPresentInfoListView);
REGISTER_COMPONENT(MusicsPresentInfoPopup, QZVPopupContentBase);

Task<> MusicsPresentInfoPopup::OpenAsync(std::vector<int> musicIds)
{
    SetTitle(CommonTextType::MusicPresentReceived);
    _listView->Initialize();
    _listView->SetList(std::move(musicIds));
    co_await AddOKButtonAsync();
    co_await ShowAsync();
}
