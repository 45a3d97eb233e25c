#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/story/chapters/ChapterSelectableEpisode.h"
#include "framework/AutoCancellationTokenSource.h"

class LockedEpisodeView;

// Describes the selected chapter: shows its summary, a preview picture, and the place where it happens as the
// background. For a locked chapter, lists its requirements in place of the picture.
class ChapterInfoView : public Component {
public:
    void SetData(const ChapterSelectableEpisode& episode);

    // The player's points in the event. They decide which requirements of a locked chapter are unmet.
    int EventPoint = IChapterSelectableEpisodeMasterExtensions::AnyEventPoint;

private:
    Task<> ChangeBackgroundAsync(int backgroundId, CancelToken cancellationToken);

    Wired<TextureImage> _background{this, "_background"};
    Wired<TextureImage> _newBackground{this, "_newBackground"};
    Wired<Node> _screenShotContainer{this, "_screenShotContainer"};
    Wired<TextureImage> _screenShot{this, "_screenShot"};
    Wired<Label> _summary{this, "_summary"};
    Wired<LockedEpisodeView> _lockedView{this, "_lockedView"};
    Orvel::AutoCancellationTokenSource _changing;
};
