#include "server/players/Profiles.h"

#include "core/RecordTable.h"
#include "master/profile/ProfileMasters.h"
#include "server/calls/Call.h"
#include "server/players/Passes.h"
#include "server/residents/Resident.h"
#include "server/store/ShownRecord.h"
#include "shared/consts/Consts.h"
#include "shared/services/RestrictToTables.h"
#include "shared/services/UserResponse.h"

namespace Server {

using Shared::Objects::UserProfile;
using Shared::Services::UserResponse;

static const ShownRecord<UserResponse> shownUser(Shared::Services::RestrictToTables);

const RecordTable<PlayerSettings>& PlayerSettings::Describe()
{
    static const RecordTable<PlayerSettings> table{
        "PlayerSettings",
        {0, "HiddenFromOthers", &PlayerSettings::HiddenFromOthers},
        {1, "DisabledNotifications", &PlayerSettings::DisabledNotifications},
    };
    return table;
}

void TakeOffLentHonors(Call& call, std::int64_t userId, std::vector<int>& honorIds)
{
    constexpr int Pass = Shared::Consts::PurchaseConsts::R2XPassId;
    std::erase_if(honorIds, [&](int id) {
        const HonorMaster* honor = HonorMaster::GetOrDefault(id);
        return honor && honor->IsLentByPass() && !(call.RecordOf<Passes>(userId).EndOf(Pass) > call.Now());
    });
}

std::shared_ptr<UserProfile> OwnProfile(Call& call, std::int64_t userId)
{
    const auto& user = call.RecordOf<UserResponse>(userId);
    Require(user.Profile != nullptr, Shared::Services::ApiStatusCode::PlayerDataNotFound);
    auto profile = std::make_shared<UserProfile>(*user.Profile);
    if (profile->ProfileCard)
        profile->ProfileCard = user.Inventory.Cards.at(profile->ProfileCard->Id);
    TakeOffLentHonors(call, userId, profile->Honors);
    return profile;
}

std::shared_ptr<UserProfile> PublicProfile(Call& call, std::int64_t userId)
{
    auto profile = OwnProfile(call, userId);
    if (!profile->ProfileCard)
        profile->ProfileCard = call.RecordOf<UserResponse>(userId).MainDeckMainCards().at(0);
    const auto& settings = call.RecordOf<PlayerSettings>(userId);
    if (settings.Hides(ProfileAccessType::PlayerId))
        profile->PlayerId.reset();
    if (settings.Hides(ProfileAccessType::HighscoreRating))
        profile->HighScoreRating.reset();
    // Residents also log in on evenings when they meet no player. These logins are calculated and not stored. So the
    // last login is the later one of the stored and the calculated date.
    if (const auto resident = std::ranges::find(Resident::All(), userId, &Resident::UserId);
        resident != Resident::All().end())
        profile->LastLoginAt = std::max(profile->LastLoginAt, resident->LastVisit(call.Now()));
    return profile;
}

} // namespace Server
