#pragma once

// The support pages of the publisher. Their host is defined in ServiceSettings.
namespace SupportSite {

void OpenRequestForm();

} // namespace SupportSite
