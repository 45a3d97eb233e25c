#include "features/events/medley/SetlistBestView.h"

#include "ui/NumberExtensions.h"

REGISTER_COMPONENT(SetlistBestView);

void SetlistBestView::SetData(const std::optional<Shared::Objects::EventRank>& rank)
{
    _playObject->SetActive(rank.has_value());
    _noPlayObject->SetActive(!rank);
    if (!rank)
        return;
    _highScore->SetNumber(rank->Point);
    _rank->SetNumber(rank->Rank);
    _rankOrdinal->SetText(NumberExtensions::GetOrdinal(rank->Rank));
}
