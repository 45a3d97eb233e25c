#pragma once

#include "core/Date.h"
#include "engine/text/Label.h"

// Shows in a label the date on which something ends, or the time that remains until then. The parent node of the label
// must be the plate behind the text, because the whole plate is hidden if `end` is empty.
namespace TermLabel {

void ShowRemaining(Ref<Label> label, std::optional<Date> end);
void ShowEnd(Ref<Label> label, std::optional<Date> end);

} // namespace TermLabel
