#include "master/music/DJSimulatorSetlistMaster.h"
#include "server/calls/Routes.h"
#include "server/lives/LiveOutcome.h"
#include "server/lives/Play.h"
#include "server/players/Growth.h"
#include "server/players/Stamina.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"
#include "shared/consts/Consts.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using Shared::Consts::LiveConsts;

namespace {

LiveStartResponse StartDJSimulator(Call& call, int staminaCount, int deckId, int setlistId)
{
    if (setlistId != 0) {
        const DJSimulatorSetlistMaster* setlist = DJSimulatorSetlistMaster::GetOrDefault(setlistId);
        // A set list that is over may have been removed from the tables while the player still had it on the screen.
        // BadRequest would send the client to the title screen, so the status is TermsNotValid.
        Require(setlist && setlist->IsValidTerm(), ApiStatusCode::TermsNotValid);
    }
    const Deck& deck = OwnFilledDeck(deckId);

    Require(staminaCount <= LiveConsts::MaxMultiplierVoltageCount, ApiStatusCode::BadRequest);
    SpendStamina(call, staminaCount);
    const Play play{
        .MainCardIds = deck.MainCardIds(),
        .SpentStamina = staminaCount,
        .Kind = PlayKind::DJSimulator,
        .DeckCardIds = deck.CardIds,
    };
    return {.PlayIdx = play.Open(call), .Voltage = Player::Data->Voltage};
}

LiveResult FinishDJSimulator(Call& call, std::int64_t playId, const std::vector<int>& musicIds)
{
    // The client measures the length of a play by the positions in its songs. While it mixes two songs, it may play
    // them a little faster. So it can finish slightly before the minimum time has passed on the server.
    constexpr double SecondsOfGrace = 2;
    Require(!musicIds.empty(), ApiStatusCode::BadRequest, "Nothing was played");
    const Play play = Play::Close(call, playId, PlayKind::DJSimulator);
    Require(play.HasTaken(LiveConsts::DJSimulatorMinimumSeconds - SecondsOfGrace),
            ApiStatusCode::ConditionNotSatisfied);
    return SettleDJTime(call, play);
}

// Despite its name, this function saves no songs. It ends a play that was too short for a reward or was cut off, and
// gives no result. If the client reports the same play again, nothing happens.
void SaveDJSimulatorMusic(Call& call, std::int64_t playId, const std::vector<int>&)
{
    Play::Abandon(call, playId);
}

const Service service([](Routes& routes) {
    routes.On(ILiveService::StartDJSimulatorAsync, StartDJSimulator);
    routes.On(ILiveService::FinishDJSimulatorAsync, FinishDJSimulator);
    routes.On(ILiveService::SaveDJSimulatorMusicAsync, SaveDJSimulatorMusic);
});

} // namespace

} // namespace Server
