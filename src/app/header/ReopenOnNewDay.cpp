#include "app/header/ReopenOnNewDay.h"

#include "app/tutorial/TutorialManager.h"
#include "engine/scene/Scenes.h"
#include "engine/streams/Timer.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/FullScreenPopupContentBase.h"
#include "framework/popup/PopupContentBase.h"
#include "framework/scene/SceneManager.h"
#include "master/system/GameDay.h"
#include "net/filters/RevisionFollowUp.h"
#include "shared/helpers/DateTimeHelper.h"

void ReopenOnNewDay(Component* screen)
{
    // It tells its stories over these screens, and would begin them anew.
    if (TutorialManager::IsMainTutorial())
        return;
    constexpr float SecondsBetweenLooks = 1;
    // Without a connection the screen stays, and is not tried again and again.
    Every(screen, SecondsBetweenLooks, [day = StartOfGameDay(DateTimeHelper::Now())]() mutable {
        const Date today = StartOfGameDay(DateTimeHelper::Now());
        if (today == day || SceneManager::IsLoading() || InputBlockController::IsBlocking()
            || FindFirst<Orvel::Popup::PopupContentBase>() || FindFirst<FullScreenPopupContentBase>())
            return;
        day = today;
        FollowTurns();
        SceneManager::ReloadActiveSceneAsync().Forget();
    });
}
