#include "features/story/chapters/LockedEpisodeView.h"

#include "core/Strings.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(LockedEpisodeView);

void LockedEpisodeView::SetUnlockRequirements(const ChapterSelectableEpisode& chapter, int eventPoint)
{
    const auto conditions = chapter.Row->Conditions();
    const bool isReleased =
        std::ranges::count(conditions, ConditionCategory::Unreleased, &ConditionMaster::Category) == 0;

    std::vector<std::string> lines;
    if (isReleased && !chapter.Row->IsValidTerm())
        lines.push_back(chapter.Row->StartDate.ToString(GetText(CommonTextType::ChaperUnlockDateTimeCondition)));
    if (isReleased && !chapter.Master.IsFirstChapter())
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
