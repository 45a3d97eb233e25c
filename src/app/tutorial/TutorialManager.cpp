#include "app/tutorial/TutorialManager.h"

#include "app/analytics/EventTracker.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"

using namespace Shared::Objects;

bool TutorialManager::IsTutorial()
{
    const TutorialPhase phase = Player::Data ? Player::Data->TutorialPhase : TutorialPhase::None;
    return phase != TutorialPhase::None && phase != TutorialPhase::FinishBeginning;
}

void TutorialManager::UpdatePhase(TutorialPhase newPhase)
{
    Player::Data->TutorialPhase = TutorialPhaseExtensions::Update(Player::Data->TutorialPhase, newPhase);
    if (newPhase == TutorialPhase::FinishMusicShop)
        EventTracker::SendEvent("T3_TUTORIAL_COMPLETE");
    else if (newPhase == TutorialPhase::FinishNameInput)
        EventTracker::SendEvent("T2_REGISTER");
}

Task<> TutorialManager::UpdateServerPhaseAsync(TutorialPhase newPhase)
{
    UpdatePhase(co_await ApiClient::Create<Shared::Services::IUserService>().ProcessTutorialPhaseAsync(newPhase));
}
