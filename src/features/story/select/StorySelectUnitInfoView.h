#pragma once

#include "engine/tasks/CancelToken.h"
#include "features/story/select/StorySelectUnitInfoAnimation.h"

namespace Engine {
class Graphic;
class Label;
} // namespace Engine

// Who a band is, and what its story is about.
class StorySelectUnitInfoView : public Component {
public:
    // A later update cancels the token, and only the last fills the panel.
    Task<> UpdateViewAsync(int season, int unitId, CancelToken cancellationToken);

private:
    using Textures = StorySelectUnitInfoAnimation::Textures;

    static Task<Textures> LoadCharacterTexturesAsync(int unitId);
    static Task<Textures> LoadUnitTexturesAsync(int unitId);

    Wired<Label> _unitName{this, "_unitName"};
    Wired<Graphic> _unitSummaryBackground{this, "_unitSummaryBackground"};
    Wired<Label> _unitSummary{this, "_unitSummary"};
    // Season 1 shows each member, the others one picture of all.
    Wired<StorySelectUnitInfoAnimation> _dividedAnimation{this, "_dividedAnimation"};
    Wired<StorySelectUnitInfoAnimation> _unifiedAnimation{this, "_unifiedAnimation"};
    bool _hasPictures = false;
};
