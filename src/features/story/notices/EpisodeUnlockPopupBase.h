#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// The frame of the notices that episodes have become available.
class EpisodeUnlockPopupBase : public QZVPopupContentBase {
protected:
    // Done when the notice has been closed. Cancelled when the player goes to the stories, which `onTapStory` opens.
    Task<> SetupAsync(std::function<void()> onTapStory);

private:
    Task<> OpenAsync(std::function<void()> onTapStory, std::shared_ptr<bool> leadsAway);
};
