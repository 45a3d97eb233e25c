#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/tasks/CancelToken.h"
#include "engine/text/Label.h"
#include "features/story/chapters/ChapterSelectableEpisode.h"

class LockedEpisodeView;

// The chosen chapter: its place behind everything, what it is about, and a picture of it or what it waits for.
class ChapterInfoView : public Component {
public:
    // Loads that the token cancels show nothing.
    void SetData(const ChapterSelectableEpisode& episode, CancelToken cancellationToken);

    // The points by which the requirements are told.
    int EventPoint = IChapterSelectableEpisodeMasterExtensions::AnyEventPoint;

private:
    Task<> ChangeBackgroundAsync(int backgroundId, CancelToken cancellationToken);

    Wired<TextureImage> _background{this, "_background"};
    Wired<TextureImage> _newBackground{this, "_newBackground"};
    Wired<Node> _screenShotContainer{this, "_screenShotContainer"};
    Wired<TextureImage> _screenShot{this, "_screenShot"};
    Wired<Label> _summary{this, "_summary"};
    Wired<LockedEpisodeView> _lockedView{this, "_lockedView"};
};
