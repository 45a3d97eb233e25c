#pragma once

#include "core/Date.h"
#include "engine/text/Label.h"

// For labels that tell when something ends. The parent node of the label is the plate behind the text. The plate is
// hidden if `end` is empty.
namespace TermLabel {

void ShowRemaining(Ref<Label> label, std::optional<Date> end);
void ShowEnd(Ref<Label> label, std::optional<Date> end);

} // namespace TermLabel
