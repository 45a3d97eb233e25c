#pragma once

// The publisher's support pages, on the host that the settings name.
namespace SupportSite {

void OpenRequestForm();

} // namespace SupportSite
