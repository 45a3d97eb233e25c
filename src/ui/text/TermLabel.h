#pragma once

#include "core/Date.h"
#include "engine/text/Label.h"

// For labels that tell when something ends. When there is no end, the parent of the label is hidden, which is the plate
// behind the text.
namespace TermLabel {

void ShowRemaining(Ref<Label> label, std::optional<Date> end);
void ShowEnd(Ref<Label> label, std::optional<Date> end);

} // namespace TermLabel
