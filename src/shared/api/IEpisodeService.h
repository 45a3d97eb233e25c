#pragma once

#include "shared/api/Method.h"
#include "shared/objects/Episode.h"
#include "shared/services/ProgressRecords.h"

namespace Shared::Services {

struct IEpisodeService {
    static constexpr Method<EpisodeResponse(EpisodeCategory category, int id, bool isSkipped, int readPage)>
        ReadEpisodeAsync{"IEpisodeService/ReadEpisodeAsync"};
};

using EpisodeServiceClient = IEpisodeService;

} // namespace Shared::Services
