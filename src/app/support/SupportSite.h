#pragma once

// The publisher's support pages. Their host is set in ServiceSettings.
namespace SupportSite {

void OpenRequestForm();

} // namespace SupportSite
