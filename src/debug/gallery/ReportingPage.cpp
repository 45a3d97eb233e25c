#include "debug/gallery/ReportingPage.h"

#include "engine/text/Label.h"

REGISTER_COMPONENT(ReportingPage);

void ReportingPage::Report(std::string_view text)
{
    _report->SetText(text);
}
