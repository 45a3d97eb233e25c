#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/story/notices/EpisodeUnlockPopupBase.h"

struct EpisodeMaster;
class UnitInfoView;

// Tells that one episode of a band's story has become available.
class EpisodeUnlockPopup : public EpisodeUnlockPopupBase {
public:
    using EpisodeUnlockPopupBase::ShowAsync;
    Task<> ShowAsync(const EpisodeMaster* episode);

private:
    Wired<TextureImage> _thumbnail{this, "_thumbnail"};
    Wired<UnitInfoView> _unitInfo{this, "_unitInfo"};
    // In the layout, the text of this label is a format string: {0} is the band, and {1} the episode.
    Wired<Label> _description{this, "_description"};
};
