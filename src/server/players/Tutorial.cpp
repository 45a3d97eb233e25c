#include "server/players/Tutorial.h"

#include "shared/Player.h"

namespace Server {

using namespace Shared::Objects;

void ReachTutorialPhase(TutorialPhase phase)
{
    Player::Data->TutorialPhase = TutorialPhaseExtensions::Update(Player::Data->TutorialPhase, phase);
}

} // namespace Server
