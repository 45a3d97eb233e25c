#pragma once

#include "framework/appbase/FadeModuleBase.h"

class MultiReleaseAnimationView;
class OneEachReleaseAnimationView;

// Presents the songs that have come out since the last presentation. A few songs are shown one by one, many as a list.
class NewReleaseAnimationModule : public FadeModuleBase {
public:
    static bool HasPerformance();

    // Completes when the player has closed the presentation.
    Task<> PlayAnimationAsync();

private:
    static constexpr std::size_t MostShownOneByOne = 4;

    Wired<OneEachReleaseAnimationView> _oneEachView{this, "_oneEachView"};
    Wired<MultiReleaseAnimationView> _multiView{this, "_multiView"};
};
