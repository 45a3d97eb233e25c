#pragma once

#include "core/Date.h"
#include "engine/text/Label.h"

// A label that tells when something ends. Without an end its parent, the plate that it stands on, is hidden.
namespace TermLabel {

void ShowRemaining(Ref<Label> label, std::optional<Date> end);
void ShowEnd(Ref<Label> label, std::optional<Date> end);

} // namespace TermLabel
