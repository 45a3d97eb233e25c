#include "debug/play/SilentLogin.h"

#include "app/login/LoginSaveData.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/downloads/RevisionManager.h"
#include "net/ApiClient.h"
#include "net/filters/RevisionFollowUp.h"
#include "shared/Player.h"

Task<> LogInSilentlyAsync()
{
    const bool isNewAccount = LoginSaveData::Load().Token().empty();
    co_await ApiClient::InitializeAsync();
    co_await LoginSaveData::LoginAsync();
    co_await FollowRevisionAsync(RevisionManager::Instance()->ServerRevision(), LargeDownloads::Silent);
    co_await Player::InitializeAsync();
    if (!isNewAccount)
        co_return;
    co_await TutorialManager::UpdateServerPhaseAsync(Shared::Objects::TutorialPhase::None);
    // During the tutorial, only the songs that it needs are downloaded. The tutorial has been skipped, so all other
    // songs are downloaded now.
    RevisionManager::Instance()->UpdateFilter({});
    co_await FollowRevisionAsync(RevisionManager::Instance()->ServerRevision(), LargeDownloads::Silent);
}
