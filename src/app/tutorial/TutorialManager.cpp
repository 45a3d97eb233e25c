#include "app/tutorial/TutorialManager.h"

#include "shared/Player.h"

using Shared::Objects::TutorialPhase;

bool TutorialManager::IsTutorial()
{
    const TutorialPhase phase = Player::Data ? Player::Data->TutorialPhase : TutorialPhase::None;
    return phase != TutorialPhase::None && phase != TutorialPhase::FinishBeginning;
}
