#pragma once

#include "engine/text/Label.h"
#include "shared/objects/ClearInfo.h"

// Shows either a score or a technical score. Each has a label with its own look.
class ScoreText : public Component {
public:
    // Shows only the label for this kind of score, and returns it.
    Ref<Label> Toggle(ScoreViewType type);

    void SetInt(int score, ScoreViewType type) { Toggle(type)->SetNumber(score); }
    // Shows the score of a best result, which may be null. If `emptyText` is given, it is shown instead of a score of
    // 0.
    void SetInt(const std::shared_ptr<Shared::Objects::ClearInfo>& clearInfo, ScoreViewType type,
                std::optional<std::string_view> emptyText = {});

private:
    Wired<Label[]> _texts{this, "_texts"}; // one for each ScoreViewType
};
