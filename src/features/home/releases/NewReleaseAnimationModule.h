#pragma once

#include "framework/appbase/FadeModuleBase.h"

class MultiReleaseAnimationView;
class OneEachReleaseAnimationView;

// Presents songs that have come out since the player's last visit: a few one by one, many in a list.
class NewReleaseAnimationModule : public FadeModuleBase {
public:
    static bool HasPerformance();

    // Done when the player has dismissed it.
    Task<> PlayAnimationAsync();

private:
    static constexpr std::size_t MostShownOneByOne = 4;

    Wired<OneEachReleaseAnimationView> _oneEachView{this, "_oneEachView"};
    Wired<MultiReleaseAnimationView> _multiView{this, "_multiView"};
};
