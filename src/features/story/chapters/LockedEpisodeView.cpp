#include "features/story/chapters/LockedEpisodeView.h"

#include "core/Strings.h"
#include "master/episodes/EpisodeMaster.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(LockedEpisodeView);

void LockedEpisodeView::SetUnlockRequirements(const IChapterSelectableEpisodeMaster& chapter, int eventPoint)
{
    const EpisodeMaster* episode = EpisodeMaster::Get({chapter.Category, chapter.Id});
    const auto conditions = episode->Conditions();
    const bool isReleased =
        std::ranges::count(conditions, ConditionCategory::Unreleased, &ConditionMaster::Category) == 0;

    std::vector<std::string> lines;
    if (isReleased && !episode->IsValidTerm())
        lines.push_back(episode->StartDate.ToString(GetText(CommonTextType::ChaperUnlockDateTimeCondition)));
    if (isReleased && !chapter.IsFirstChapter())
        lines.push_back(GetText(CommonTextType::ReadPreviousEpisodes));
    for (const ConditionMaster* condition : conditions) {
        if (!condition->IsSatisfied(eventPoint))
            lines.push_back(condition->Expression());
    }
    std::ranges::transform(lines, lines.begin(), GetConditionFormattedText);
    _unlockRequirements->SetText(fmt::format("{}", fmt::join(lines, "\n")));
}

std::string LockedEpisodeView::GetConditionFormattedText(const std::string& condition)
{
    return GetText(CommonTextType::ListItemBullet) + condition;
}
