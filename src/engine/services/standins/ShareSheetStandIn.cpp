#include "engine/services/standins/ShareSheetStandIn.h"

#include "engine/layout/Layouts.h"
#include "engine/services/standins/SharePanel.h"

namespace Engine {

ShareSheet& ShareSheet::Get()
{
    return ShareSheetStandIn::Instance();
}

void ShareSheetStandIn::Share(SharedContent content)
{
    // The text is not recorded, because an invitation contains the key of its room.
    Note(content.Picture.empty() ? "Share" : "Share " + content.Picture.filename().string());
    Destroy(_panel);
    _panel = Instantiate(Layouts::Load<SharePanel>("SharePanel"));
    _panel->Show(content);
}

} // namespace Engine
