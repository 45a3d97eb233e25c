#include "features/story/chapters/ChapterCarousel.h"

REGISTER_COMPONENT(ChapterCarouselCell, LoopCellBase);
REGISTER_COMPONENT(ChapterCarousel, LoopListBase);

void ChapterCarouselCell::UpdateContent(const ChapterSelectableEpisode& episode)
{
    for (const Ref<Label>& label : _chapterNumbers)
        label->SetText(episode.Master.GetTextChapterNumber());
    for (const Ref<Label>& label : _titles)
        label->SetText(episode.Row->Title);
    _activeObject->SetActive(IsSelected());
    _inactiveObject->SetActive(!IsSelected());
    _lockIcon->SetActive(episode.IsLocked());
    _playbackIcon->SetActive(!episode.IsLocked() && IsSelected());
    _newBadge->SetActive(episode.Status == Shared::Objects::EpisodeStatus::Unlocked);
}

bool ChapterCarousel::OnKey(KeyStroke stroke)
{
    if (stroke.key != Key::Enter || stroke.isRepeat || SelectedIndex() < 0)
        return Carousel::OnKey(stroke);
    GetContext().OnCellClicked.Emit(SelectedIndex());
    return true;
}
