#pragma once

#include "core/Record.h"
#include "shared/objects/Information.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/MissionTypes.h"
#include "shared/objects/Reward.h"
#include "shared/services/MissionRecords.h"
#include "shared/services/MusicRecords.h"

namespace Shared::Services {

// The badges of the home screen.
enum class HomeNotificationType {
    Present,
    Like,
    Mission,
    FriendRequest,
    GuestBook,
    Info,
    FreeGacha,
    FreeVoltage,
    Event,
    Quest,
};
const EnumTable& DescribeEnum(HomeNotificationType);

} // namespace Shared::Services

namespace Shared::Objects {

// A banner of the home screen's carousel.
struct HomeBanner {
    std::string BannerUrl;
    std::string CustomHref; // the link that is opened by a tap
    std::string RibbonUrl;
    std::int64_t Id = 0;

    // Only the client has this function.
    void OnTapped() const;

    static const RecordTable<HomeBanner>& Describe();
};

// How far the player is in one login bonus. Each day with a login stamps one step. A sequence is the number of a step,
// from 1.
struct LoginBonus {
    // The step that was stamped last. 0 while the bonus is locked, because the player has not bought the pass for it.
    int TodaySequence = 0;
    int BeforeSequence = 0;

    bool IsNotGetYet() const { return TodaySequence != BeforeSequence; }
    bool IsLock() const { return TodaySequence == 0; }
    // Whether this visit to the home screen has stamped a new step.
    bool isGetNow() const { return !IsLock() && IsNotGetYet(); }

    static const RecordTable<LoginBonus>& Describe();
};

} // namespace Shared::Objects

namespace Shared::Services {

// A daily box that the player has bought. The home screen gets it until a few days after ExpireAt.
struct HomeDailyBoxData {
    std::string Name;
    Date ExpireAt;

    static const RecordTable<HomeDailyBoxData>& Describe();
};

// What the home screen needs on entry.
struct HomeDataResponse {
    OrderedMap<HomeNotificationType, int> Notifications;
    std::vector<Objects::HomeBanner> HomeBanners;
    OrderedMap<int, Objects::LoginBonus> LoginBonuses;
    std::vector<MusicPresent> MusicPresents;
    // The player's new rank, if it still has to be announced; otherwise empty.
    std::optional<::MileageRank> MileageRank;
    OrderedMap<int, Date> GachaOverrideEndDate; // by gacha id
    std::vector<Objects::Information> ForceShowInformation;
    std::optional<HomeMissionData> DisplayMission;
    std::shared_ptr<Objects::Inventory> Inventory;
    OrderedMap<int, HomeDailyBoxData> DailyBoxes; // by product id
    std::vector<int> PurchaseIds;
    std::vector<std::tuple<std::string, int, std::vector<Objects::Reward>>>
        DeliveryPresents; // the name of the shop or product, the id of the delivery animation, the rewards

    static const RecordTable<HomeDataResponse>& Describe();
};

} // namespace Shared::Services
