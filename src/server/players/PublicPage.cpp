#include "server/players/PublicPage.h"

#include "server/calls/Call.h"
#include "server/players/Accounts.h"
#include "server/players/Friends.h"
#include "server/players/MusicGifts.h"
#include "server/players/Profiles.h"
#include "server/residents/Resident.h"
#include "shared/logic/LiveCalculator.h"
#include "shared/services/UserResponse.h"

#include <ranges>

namespace Server {

using namespace Shared::Objects;
using Shared::Logic::LiveCalculator;
using Shared::Services::UserResponse;

namespace {

void AddMainDeck(UserDetailProfile& page, const UserResponse& user)
{
    page.MainDeck = user.MainDeck();
    for (const auto& [id, card] : user.Inventory.Cards) {
        if (std::ranges::count(page.MainDeck.CardIds, id) > 0)
            page.Cards.insert_or_assign(id, card);
    }
    page.ClubEffectItems = user.ClubEffectItems();
    page.ParameterLevels = user.ParameterLevels;
}

// Returns the lowest score that has the same rating. If the real score is private, this score is sent instead.
int BlurredScore(int score)
{
    const auto ratingOf = LiveCalculator::CalcMusicHighScoreRating;
    return *std::ranges::lower_bound(std::views::iota(0, score + 1), ratingOf(score), {}, ratingOf);
}

// Returns the parts of a result that the profile page needs to count clears and full combos and to calculate the
// rating. Leaves out what the player hides. Null if nothing is left.
std::shared_ptr<ClearInfo> ShownResult(const ClearInfo& result, const PlayerSettings& settings)
{
    const bool showsClears = !settings.Hides(ProfileAccessType::ClearMusicCount);
    const bool showsFullCombos = !settings.Hides(ProfileAccessType::FullComboMusicCount);
    const bool isCounted = (showsClears && result.ClearRank >= ClearRank::Normal)
                           || (showsFullCombos && ClearRankExtensions::IsFullCombo(result.ClearRank));
    if (!isCounted)
        return nullptr;

    auto shown = std::make_shared<ClearInfo>();
    shown->ClearRank = showsFullCombos ? result.ClearRank : ClearRank::Normal;
    if (showsClears && showsFullCombos && !settings.Hides(ProfileAccessType::HighscoreRating))
        shown->SoloScore =
            settings.Hides(ProfileAccessType::FriendRanking) ? BlurredScore(result.SoloScore) : result.SoloScore;
    return shown;
}

} // namespace

UserDetailProfile PublicPage(Call& call, std::int64_t userId)
{
    Require(Resident::Find(call, userId) || Accounts(call.Store()).Exists(userId),
            Shared::Services::ApiStatusCode::PlayerDataNotFound);
    UserDetailProfile page;
    page.FriendStatus = Friends::UpToDate(call).StatusOf(userId);
    page.Profile = PublicProfile(call, userId);
    page.MusicWishlists = call.RecordOf<MusicWishes>(userId).MusicIds;

    const auto& user = call.RecordOf<UserResponse>(userId);
    const auto& settings = call.RecordOf<PlayerSettings>(userId);
    page.ProfileDisables = settings.HiddenFromOthers;
    if (!settings.Hides(ProfileAccessType::MainUnitPower))
        AddMainDeck(page, user);
    for (const auto& [chartId, result] : user.ChartClearInfos) {
        if (auto shown = ShownResult(*result, settings))
            page.ChartClearInfos.insert_or_assign(chartId, std::move(shown));
    }
    return page;
}

} // namespace Server
