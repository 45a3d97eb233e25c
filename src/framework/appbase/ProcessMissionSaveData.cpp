#include "framework/appbase/ProcessMissionSaveData.h"

#include "net/ApiClient.h"
#include "shared/api/IMissionService.h"

using namespace Shared::Services;

Task<> ReportMissionTargetsAsync(std::vector<MissionTarget> targets)
{
    if (targets.empty())
        return {};
    return ApiClient::Create<IMissionService>().ProcessMissionAsync(targets);
}
