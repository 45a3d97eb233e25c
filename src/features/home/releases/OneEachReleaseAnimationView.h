#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/widgets/Button.h"
#include "features/home/releases/NewReleaseJacketCell.h"
#include "features/music/select/MusicPreview.h"

class UnitLogo;

// Presents new songs one by one, and plays a preview of each.
class OneEachReleaseAnimationView : public Component {
public:
    Task<> PlayAnimationAsync(std::vector<ReleasedSong> songs);

private:
    Task<> PresentAsync(ReleasedSong song);

    Wired<ClipPlayer> _introAnimation{this, "_introAnimation"};
    Wired<ClipPlayer> _musicJacketAnimation{this, "_musicJacketAnimation"};
    Wired<NewReleaseJacketCell> _musicInfoCell{this, "_musicInfoCell"};
    Wired<TextureImage> _jacketBackground{this, "_jacketBackground"};
    Wired<UnitLogo> _unitLogo{this, "_unitLogo"};
    Wired<Button> _nextButton{this, "_nextButton"};
    MusicPreview _preview;
};
