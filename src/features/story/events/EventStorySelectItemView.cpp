#include "features/story/events/EventStorySelectItemView.h"

#include "master/episodes/ChapterMasters.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EventStorySelectItemView);

void EventStorySelectItemView::UpdateData(const EventMaster* const& event)
{
    _master = event;
    ShowTexture(event->GetBannerAsync(), _banner);
    _termText->SetText(event->StartDate.ToString("yyyy/MM/dd〜"));
    const bool isOpen = event->StoryUnlockDate <= DateTimeHelper::Now();
    _selectButton->SetInteractable(isOpen);
    _unlockDateText->SetActive(!isOpen);
    _unlockDateText->SetText(event->StoryUnlockDate.ToString(GetText(CommonTextType::StoryUnlockDateFormat)));
    _newBadge->SetActive(isOpen && IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(event->GetEpisodes()));
}
