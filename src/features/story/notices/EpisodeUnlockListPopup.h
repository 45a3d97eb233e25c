#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/story/notices/EpisodeUnlockPopupBase.h"

struct EpisodeMaster;
class UnitLogo;

// One line of the list: an episode, and the band to whose story it belongs.
class EpisodeUnlockListNode : public Component {
public:
    // This node is a template. Adds a copy of it that shows the episode.
    void CreateInstance(const EpisodeMaster* episode);

private:
    void SetData(const EpisodeMaster* episode);

    Wired<TextureImage> _thumbnail{this, "_thumbnail"};
    Wired<UnitLogo> _unitLogo{this, "_unitLogo"};
    Wired<Label> _title{this, "_title"};
};

// Tells that several episodes of the bands' stories have become available.
class EpisodeUnlockListPopup : public EpisodeUnlockPopupBase {
public:
    using EpisodeUnlockPopupBase::ShowAsync;
    Task<> ShowAsync(std::vector<const EpisodeMaster*> episodes);

private:
    Wired<EpisodeUnlockListNode> _nodeBase{this, "_nodeBase"};
};
