#pragma once

#include "engine/text/Label.h"
#include "shared/objects/ClearInfo.h"

// A score or a technical score, each in a look of its own.
class ScoreText : public Component {
public:
    // Shows only the label of that kind, and gives it.
    Ref<Label> Toggle(ScoreViewType type);

    void SetInt(int score, ScoreViewType type) { Toggle(type)->SetNumber(score); }
    // A best result, which may be null. The empty text, if there is one, stands for a score of 0.
    void SetInt(const std::shared_ptr<Shared::Objects::ClearInfo>& clearInfo, ScoreViewType type,
                std::optional<std::string_view> emptyText = {});

private:
    Wired<Label[]> _texts{this, "_texts"}; // by ScoreViewType
};
