#include "features/events/EventNextEpisodeView.h"

#include "features/events/common/EventRanks.h"
#include "features/story/chapters/ChapterSelectPresenter.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/episodes/IChapterSelectableEpisodeMaster.h"
#include "master/events/EventMaster.h"
#include "master/system/ConditionMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

using namespace IChapterSelectableEpisodeMasterExtensions;

REGISTER_COMPONENT(EventNextEpisodeView, LiveResultAnimationPanelBase);

// Whether the player can read the chapter. When an event comes back, its points start from 0 again. But the chapters
// that the player has read before stay unlocked.
static bool IsOpen(const EventEpisodeMaster* chapter, int points)
{
    return Player::IsEpisodeRead(EpisodeCategory::Event, chapter->Id) || IsAvailable(chapter, points);
}

static Task<> OpenChaptersAsync(const EventMaster* event)
{
    return SceneManager::LoadSceneAsync<ChapterSelectPresenter>([event](Ref<ChapterSelectPresenter> screen) {
        return screen->InitializeEventEpisodesAsync(event, PointsIn(event, LatestRanks()[event->Id]));
    });
}

void EventNextEpisodeView::SetData(const EventMaster* event, int points)
{
    const auto chapters = event->GetEpisodes();
    auto locked = chapters;
    std::erase_if(locked, [points](const EventEpisodeMaster* chapter) { return IsOpen(chapter, points); });

    const bool isComplete = !chapters.empty() && locked.empty();
    _progress->SetActive(!isComplete);
    _complete->SetActive(isComplete);
    if (_completeText)
        _completeText->SetText(fmt::format("{0}/{0} COMPLETE!", chapters.size()));
    _episodeUnlockProgress->SetActive(!chapters.empty());
    _episodeUnlockProgress->SetText(
        Format(CommonTextType::EpisodeUnlockProgress, std::ssize(chapters) - std::ssize(locked), std::ssize(chapters)));
    _newBadge->SetActive(HasNewEpisode(chapters, points));
    _episodeButton->SetInteractable(locked.size() < chapters.size());
    _press.End();
    _press = OnPress(this, _episodeButton, [event] { return OpenChaptersAsync(event); });

    for (const Ref<Component>& ofNext : std::initializer_list<Ref<Component>>{_nextEpisodeName, _nextEpisodePreview}) {
        if (ofNext)
            ofNext->SetActive(!locked.empty());
    }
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

    ShowPreview(episode);
    if (!episode->IsValidTerm()) {
        _episodeUnlockDateTime->SetActive(true);
        _episodeUnlockDateTime->SetText(
            episode->StartDate.ToString(Format(CommonTextType::EpisodeUnlockDateTime, chapter->ChapterNumber)));
    }
}

void EventNextEpisodeView::ShowPreview(const EpisodeMaster* episode)
{
    const bool hasBegun = episode->IsValidTerm();
    _nextEpisodeLockObj->SetActive(!hasBegun);
    if (_nextEpisodePreview) {
        _nextEpisodePreview->SetColor(hasBegun ? Color::White : *_nextEpisodeLockColor);
        if (hasBegun)
            ShowTexture(episode->GetPreviewImageAsync(), _nextEpisodePreview);
    }
    if (_nextEpisodeName) {
        _nextEpisodeName->SetActive(hasBegun);
        _nextEpisodeName->SetText(episode->Title);
    }
}
