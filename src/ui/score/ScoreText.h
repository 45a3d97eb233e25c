#pragma once

#include "engine/text/Label.h"
#include "shared/objects/ClearInfo.h"

// Shows either a score or a technical score. There is one label for each, with a different look.
class ScoreText : public Component {
public:
    // Shows the label for this kind of score, hides the other, and returns the label that is shown.
    Ref<Label> Toggle(ScoreViewType type);

    void SetInt(int score, ScoreViewType type) { Toggle(type)->SetNumber(score); }
    // Shows the score in `clearInfo`, or 0 if `clearInfo` is null. If `emptyText` is set, it is shown in place of a
    // score of 0.
    void SetInt(const std::shared_ptr<Shared::Objects::ClearInfo>& clearInfo, ScoreViewType type,
                std::optional<std::string_view> emptyText = {});

private:
    Wired<Label[]> _texts{this, "_texts"}; // one for each ScoreViewType
};
