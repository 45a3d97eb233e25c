#include "features/music/select/MusicSelectToggleButton.h"

REGISTER_COMPONENT(MusicSelectToggleButton);

void MusicSelectToggleButton::Render(int iconIndex, std::string_view balloonText)
{
    _icon->SetPicture(_iconSprites->at(iconIndex));
    if (!_iconColors->empty())
        _icon->SetColor(_iconColors->at(iconIndex));
    _balloonText->SetText(balloonText);
    _balloonText->SetActive(!balloonText.empty());
}
