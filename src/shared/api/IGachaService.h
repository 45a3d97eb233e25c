#pragma once

#include "shared/api/Method.h"
#include "shared/services/GachaRecords.h"

namespace Shared::Services {

// Draws cards from gachas. Auditions and select bonuses have calls of their own.
struct IGachaService {
    static constexpr Method<GachaStatus()> GetStatusAsync{"IGachaService/GetStatusAsync"};
    static constexpr Method<GachaResponse(int gachaDrawId, int drawCount)> DrawGachaAsync{
        "IGachaService/DrawGachaAsync", UseRequestToken};
    static constexpr Method<GachaSelectBonusResponse(int gachaId, std::optional<int> selectedCardId,
                                                     std::optional<int> selectedRewardId)>
        SelectBonusAsync{"IGachaService/SelectBonusAsync", UseRequestToken};
    static constexpr Method<std::vector<std::vector<GachaCard>>(int gachaDrawId)> GetAuditionCardsAsync{
        "IGachaService/GetAuditionCardsAsync"};
    static constexpr Method<GachaResponse(int gachaDrawId, int sequence)> SelectAuditionAsync{
        "IGachaService/SelectAuditionAsync", UseRequestToken};
};

using GachaServiceClient = IGachaService;

} // namespace Shared::Services
