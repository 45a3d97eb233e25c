#include "ui/score/ScoreText.h"

REGISTER_COMPONENT(ScoreText);

Ref<Label> ScoreText::Toggle(ScoreViewType type)
{
    for (int index = 0; index < _texts.Count(); ++index)
        _texts[index]->SetActive(index == std::to_underlying(type));
    return _texts[std::to_underlying(type)];
}

void ScoreText::SetInt(const std::shared_ptr<Shared::Objects::ClearInfo>& clearInfo, ScoreViewType type,
                       std::optional<std::string_view> emptyText)
{
    const int score = clearInfo ? clearInfo->GetScore(type) : 0;
    if (emptyText && score < 1)
        Toggle(type)->SetText(*emptyText);
    else
        SetInt(score, type);
}
