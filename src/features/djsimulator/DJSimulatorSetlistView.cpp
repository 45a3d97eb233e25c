#include "features/djsimulator/DJSimulatorSetlistView.h"

#include "framework/appbase/LongTextPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "ui/lists/ImageListView.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(DJSimulatorSetlistView);

void DJSimulatorSetlistView::Render(const DJSimulatorSetlistMaster* setlist)
{
    SetActive(true);
    std::vector<std::string> jackets;
    std::vector<std::string> lines;
    for (const DJSimulatorSetlistMusicMaster* entry : setlist->GetMusics()) {
        jackets.push_back(entry->Music()->JacketPathTermUnchecked());
        lines.push_back(fmt::format("{}. {}", entry->Order, entry->Music()->Name));
    }
    if (_title)
        _title->Run(setlist->Name);
    if (_jackets) {
        _jackets->Initialize();
        _jackets->SetList(std::move(jackets));
    }
    OnPress(this, _confirmButton, [setlist, songs = fmt::format("{}", fmt::join(lines, "\n"))] {
        return OpenPopupAsync<LongTextPopup>(PopupText(setlist->Name), songs);
    });
}
