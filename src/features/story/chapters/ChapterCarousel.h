#pragma once

#include "engine/text/Label.h"
#include "features/story/chapters/ChapterSelectableEpisode.h"
#include "ui/carousel/Carousel.h"
#include "ui/carousel/CarouselCell.h"

class ChapterCarouselCell : public CarouselCell<ChapterSelectableEpisode> {
protected:
    void UpdateContent(const ChapterSelectableEpisode& episode) override;

private:
    Wired<Label[]> _chapterNumbers{this, "_chapterNumbers"};
    Wired<Label[]> _titles{this, "_titles"};
    Wired<Node> _inactiveObject{this, "_inactiveObject"};
    Wired<Node> _activeObject{this, "_activeObject"};
    Wired<Node> _newBadge{this, "_newBadge"};
    Wired<Node> _playbackIcon{this, "_playbackIcon"};
    Wired<Node> _lockIcon{this, "_lockIcon"};
};

// The chapters of a story. The arrow keys select a chapter, and Enter plays it.
class ChapterCarousel : public Carousel<ChapterSelectableEpisode> {
public:
    bool OnKey(KeyStroke stroke) override;
};
