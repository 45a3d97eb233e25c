#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/widgets/Button.h"
#include "features/home/releases/NewReleaseJacketCell.h"
#include "features/music/select/MusicPreview.h"
#include "framework/AutoCancellationTokenSource.h"
#include "framework/list/VerticalGridListManager.h"

// A song in the list of new songs. It slides in when Clock::Time() reaches SlideInTime.
struct MultiReleaseModel {
    ReleasedSong Song;
    double SlideInTime = 0;
    bool IsSkip = false;
    bool HasSlidIn = false;
};

class MultiReleaseCell : public ListItemViewBase<std::shared_ptr<MultiReleaseModel>> {
public:
    void UpdateData(const std::shared_ptr<MultiReleaseModel>& model) override;

private:
    Task<> SlideInAsync(std::shared_ptr<MultiReleaseModel> model, CancelToken token);

    Wired<NewReleaseJacketCell> _jacket{this, "_jacket"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    Orvel::AutoCancellationTokenSource _waiting;
};

class MultiReleaseListView : public VerticalGridListManager<MultiReleaseCell, std::shared_ptr<MultiReleaseModel>> {};

// Presents many new songs as a list, in which they slide in one after the other.
class MultiReleaseAnimationView : public Component {
public:
    Task<> PlayAnimationAsync(std::vector<ReleasedSong> songs);

private:
    void Skip();

    Wired<ClipPlayer> _introAnimation{this, "_introAnimation"};
    Wired<Button> _nextButton{this, "_nextButton"};
    Wired<Button> _skipButton{this, "_skipButton"};
    Wired<MultiReleaseListView> _listView{this, "_listView"};
    MusicPreview _preview;
};
