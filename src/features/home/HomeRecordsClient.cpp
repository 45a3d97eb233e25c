#include "shared/services/HomeRecords.h"

#include "app/links/CustomHrefCommand.h"
#include "shared/services/ActionLogType.h"

void Shared::Objects::HomeBanner::OnTapped() const
{
    ActionLogTypeExtensions::Send(Services::ActionLogType::HomeBanner, Id);
    CustomHrefCommand::Execute(CustomHref);
}
