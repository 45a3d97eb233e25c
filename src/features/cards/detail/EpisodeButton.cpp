#include "features/cards/detail/EpisodeButton.h"

REGISTER_COMPONENT(EpisodeButton);

void EpisodeButton::SetTitle(std::string_view title)
{
    _title->SetText(title);
    _playButton->SetInteractable(true);
}
