#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/story/chapters/ChapterSelectableEpisode.h"
#include "framework/AutoCancellationTokenSource.h"

class LockedEpisodeView;

// The chosen chapter: its place behind everything, what it is about, and a picture of it or what it waits for.
class ChapterInfoView : public Component {
public:
    void SetData(const ChapterSelectableEpisode& episode);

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
    Orvel::AutoCancellationTokenSource _changing;
};
