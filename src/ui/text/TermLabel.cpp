#include "ui/text/TermLabel.h"

#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/extensions/ComponentExtensions.h"

void TermLabel::ShowRemaining(Ref<Label> label, std::optional<Date> end)
{
    ComponentExtensions::SetActiveFromParent(label, end.has_value());
    if (end)
        label->SetText(DateTimeHelper::GetRemainString(*end));
}

void TermLabel::ShowEnd(Ref<Label> label, std::optional<Date> end)
{
    ComponentExtensions::SetActiveFromParent(label, end.has_value());
    if (end)
        label->SetText(DateTexts::Until(*end));
}
