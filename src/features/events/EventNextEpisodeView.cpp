#include "features/events/EventNextEpisodeView.h"

#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/episodes/IChapterSelectableEpisodeMaster.h"
#include "master/events/EventMaster.h"
#include "master/system/ConditionMaster.h"
#include "shared/helpers/CommonTexts.h"

using namespace IChapterSelectableEpisodeMasterExtensions;

REGISTER_COMPONENT(EventNextEpisodeView, LiveResultAnimationPanelBase);

void EventNextEpisodeView::SetData(const EventMaster* event, int points)
{
    const auto chapters = event->GetEpisodes();
    auto locked = chapters;
    std::erase_if(locked, [points](const EventEpisodeMaster* chapter) { return IsAvailable(chapter, points); });

    const bool isComplete = !chapters.empty() && locked.empty();
    _progress->SetActive(!isComplete);
    _complete->SetActive(isComplete);
    _completeText->SetText(fmt::format("{0}/{0} COMPLETE!", chapters.size()));
    _episodeUnlockProgress->SetActive(!chapters.empty());
    _episodeUnlockProgress->SetText(
        Format(CommonTextType::EpisodeUnlockProgress, std::ssize(chapters) - std::ssize(locked), std::ssize(chapters)));
    _newBadge->SetActive(HasNewEpisode(chapters, points));

    _episodeUnlockDateTime->SetActive(false);
    _nextEpisodeStillNeededPoints->SetText("-");
    if (chapters.empty())
        _nextEpisodeTillText->SetText(GetText(CommonTextType::HasNoEventEpisode));
    if (locked.empty())
        return;
    ShowNext(std::ranges::min(locked, {}, &EventEpisodeMaster::ChapterNumber), points);
    if (_eventFinishedObject)
        _eventFinishedObject->SetActive(!event->IsOpeningTerm());
}

void EventNextEpisodeView::ShowNext(const EventEpisodeMaster* chapter, int points)
{
    const EpisodeMaster* episode = EpisodeMaster::Get({EpisodeCategory::Event, chapter->Id});
    const auto conditions = episode->Conditions();
    const auto forPoints = std::ranges::find(conditions, ConditionCategory::EventPoint, &ConditionMaster::Category);
    if (forPoints != conditions.end())
        _nextEpisodeStillNeededPoints->SetNumber(std::max(0, (*forPoints)->Value.at(1) - points));

    if (!episode->IsValidTerm()) {
        _episodeUnlockDateTime->SetActive(true);
        _episodeUnlockDateTime->SetText(
            episode->StartDate.ToString(Format(CommonTextType::EpisodeUnlockDateTime, chapter->ChapterNumber)));
    }
}
