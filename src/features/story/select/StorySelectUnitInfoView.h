#pragma once

#include "engine/tasks/CancelToken.h"
#include "features/story/select/StorySelectUnitInfoAnimation.h"

namespace Engine {
class Graphic;
class Label;
} // namespace Engine

// Introduces a band: shows its name, a summary of its story, and its pictures.
class StorySelectUnitInfoView : public Component {
public:
    // Before you call this for another band, cancel the token of the previous call. Otherwise the pictures of the
    // previous band could appear too.
    Task<> UpdateViewAsync(int season, int unitId, CancelToken cancellationToken);

private:
    using Textures = StorySelectUnitInfoAnimation::Textures;

    static Task<Textures> LoadCharacterTexturesAsync(int unitId);
    static Task<Textures> LoadUnitTexturesAsync(int unitId);

    Wired<Label> _unitName{this, "_unitName"};
    Wired<Graphic> _unitSummaryBackground{this, "_unitSummaryBackground"};
    Wired<Label> _unitSummary{this, "_unitSummary"};
    // Season 1 has one picture for each member. The other seasons have a single picture of the whole band.
    Wired<StorySelectUnitInfoAnimation> _dividedAnimation{this, "_dividedAnimation"};
    Wired<StorySelectUnitInfoAnimation> _unifiedAnimation{this, "_unifiedAnimation"};
    bool _hasPictures = false;
};
