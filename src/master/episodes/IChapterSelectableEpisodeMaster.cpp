#include "master/episodes/IChapterSelectableEpisodeMaster.h"

#include "master/episodes/EpisodeMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"

bool IChapterSelectableEpisodeMaster::IsFirstChapter() const
{
    // Only a character's story has a prologue, with the number 0.
    return ChapterNumber == (Category == EpisodeCategory::Character ? 0 : 1);
}

std::string IChapterSelectableEpisodeMaster::GetTextChapterNumber() const
{
    if (Category != EpisodeCategory::Character)
        return Format(CommonTextType::ChapterNumber, ChapterNumber);
    return IsFirstChapter() ? GetText(CommonTextType::Prologue) : Format(CommonTextType::EpisodeNumber, ChapterNumber);
}

namespace IChapterSelectableEpisodeMasterExtensions {

bool IsAvailable(IChapterSelectableEpisodeMaster self, int eventPoint)
{
    const EpisodeMaster* episode = EpisodeMaster::Get({self.Category, self.Id});
    return episode->IsAvailable(eventPoint) && episode->IsValidTerm();
}

bool IsNew(IChapterSelectableEpisodeMaster self, int eventPoint)
{
    return IsAvailable(self, eventPoint) && !Player::IsEpisodeRead(self.Category, self.Id);
}

} // namespace IChapterSelectableEpisodeMasterExtensions
