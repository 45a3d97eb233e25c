#pragma once

#include <array>
#include <span>

#include "shared/objects/CardParameters.h"

class IParameterBonusMaster;
struct CardMaster;
struct ClubItemDetailMaster;
struct EventSpecificBonusMaster;

namespace Shared::Logic {

// The power of a deck, and where it comes from.
struct DeckParameterDetail {
    struct CardEntry {
        const CardMaster* Master = nullptr;
        CardParameters Parameters{};
        bool IsSupport = false;
    };

    // The indices of Details, which splits Total into the parts that come from the main cards, the club items and so
    // on.
    static constexpr int MainIndex = 0;
    static constexpr int ClubItemIndex = 1;
    static constexpr int EventIndex = 2;
    static constexpr int SupportIndex = 3;
    static constexpr int OtherBonusIndex = 4;

    DeckParameterDetail() = default;
    // `eventBonusMaster` and `otherBonusMaster` may be null.
    DeckParameterDetail(std::span<const CardEntry> cards, std::span<const ClubItemDetailMaster* const> clubItems,
                        const EventSpecificBonusMaster* eventBonusMaster,
                        const IParameterBonusMaster* otherBonusMaster);

    int Total = 0;
    CardParameters Parameters{};
    // Like Parameters, but without what `eventBonusMaster` and `otherBonusMaster` add. The bonus of the club items is
    // included.
    CardParameters ParametersIgnoreEventBuff{};
    std::array<int, 5> Details{};
    int EventPointParameterId = 0;
    int EventPointParameterRate = 0;
};

} // namespace Shared::Logic
