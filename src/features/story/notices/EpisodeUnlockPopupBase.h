#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class EpisodeUnlockPopupBase : public QZVPopupContentBase {
protected:
    // Adds the buttons, and shows the popup. The task ends when the player has closed it. When the player presses the
    // button that leads to the stories, `onTapStory` is called to open them, and the task is cancelled.
    Task<> SetupAsync(std::function<void()> onTapStory);

private:
    Task<> OpenAsync(std::function<void()> onTapStory, std::shared_ptr<bool> leadsAway);
};
