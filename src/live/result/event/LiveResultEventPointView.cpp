#include "live/result/event/LiveResultEventPointView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Tween.h"
#include "live/result/event/Pulse.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/events/EventBonusMasters.h"
#include "shared/helpers/EnumHelper.h"
#include "shared/logic/EventBonus.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/RichTextExtensions.h"

using Shared::Logic::CardBonusPercentOf;
using Shared::Logic::PercentOf;

// One line of the list that shows how the event points add up: a name, perhaps with a rank icon, and a number.
class LiveResultEventPointDetailView : public Component {
public:
    void Render(std::string_view name, std::shared_ptr<Picture> rankSprite)
    {
        _label->SetText(name);
        _rankIcon->SetActive(rankSprite != nullptr);
        _rankIcon->SetPicture(std::move(rankSprite));
    }

    Task<> ShowAsync(float duration)
    {
        SetActive(true);
        return Animate(this, Animated::Alpha(_canvasGroup), 1, duration);
    }

    Task<> AnimatePointAsync(int point, int beforePoint, std::string prefix, float duration)
    {
        return RichTextExtensions::PlayRaiseDurationTimeAsync(_point, point, beforePoint, duration, 1,
                                                              std::move(prefix));
    }

private:
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
    Wired<Label> _label{this, "_label"};
    Wired<Label> _point{this, "_point"};
    Wired<Image> _rankIcon{this, "_rankIcon"};
};

REGISTER_COMPONENT(LiveResultEventPointDetailView);
REGISTER_COMPONENT(LiveResultEventPointView, LiveResultAnimationPanelBase);

Task<> LiveResultEventPointView::AnimateAsync(Shared::Objects::EventResponse response,
                                              Shared::Services::LiveResult result, bool showBonus, float duration)
{
    const auto* bonus = showBonus ? EventSpecificBonusMaster::GetOrDefault(response.EventId) : nullptr;
    if (bonus)
        ShowCards(*bonus, result);
    co_await ShowAsync(duration > 0);

    for (std::size_t index = 0; index < std::min(response.PointDetails.size(), _detailViews.size()); ++index) {
        const auto& detail = response.PointDetails[index];
        const bool hasRank = detail.Rank >= 1 && detail.Rank <= std::ssize(*_rankSprites);
        _detailViews[index]->Render(detail.Name, hasRank ? _rankSprites->at(detail.Rank - 1) : nullptr);
        co_await ShowAndAnimateAsync(_detailViews[index], detail.Point, duration);
    }

    if (bonus) {
        if (response.ParameterBonusPoint >= 1) {
            const auto parameter = static_cast<CardParameterType>(std::to_underlying(CardParameterType::Param0)
                                                                  + bonus->EventPointParameterBonusId);
            _parameterBonusView->Render(EnumText(parameter) + "加成", nullptr);
            co_await ShowAndAnimateAsync(_parameterBonusView, response.ParameterBonusPoint, duration);
        }
        co_await _cardBonusView->ShowAsync(duration);
        if (const int percent = CardBonusPercentOf(response.EventId, result.Cards); percent >= 1) {
            _cardBonusView->AnimatePointAsync(percent, 0, "+", TextAnimationDuration).Forget();
            co_await AnimateTotalPointAsync(PercentOf(_currentTotalPoint, percent), duration);
        }
    }

    if (result.BoostMultiplier >= 2) {
        PulseAsync(*this, _boostMultipliers, duration).Forget();
        co_await AnimateTotalPointAsync(_currentTotalPoint * (result.BoostMultiplier - 1), duration);
    }
}

// Shows each card's character and attribute. A character or attribute without a bonus in this event is dimmed.
void LiveResultEventPointView::ShowCards(const EventSpecificBonusMaster& bonus,
                                         const Shared::Services::LiveResult& result)
{
    using MatchType = EventSpecificBonusMaster::MatchType;
    constexpr float Dimmed = 0.3f;
    for (std::size_t index = 0; index < std::min(result.Cards.size(), _cardIcons.size()); ++index) {
        const CardMaster* card = result.Cards[index]->Master();
        const MatchType match = bonus.GetMatchType(card);
        const auto dimUnless = [match](MatchType part, Node& node) {
            node.Add<CanvasGroup>()->SetAlpha(match == part || match == MatchType::All ? 1 : Dimmed);
        };
        _cardIcons[index]->GetNode()->Parent()->SetActive(true);
        ShowTexture(card->Character()->LoadCharacterIconImageAsync(), _cardIcons[index], LoadingLook::Transparent);
        dimUnless(MatchType::Character, *_cardIcons[index]->GetNode());
        _attributeIcons[index]->Show(card->AttributePrimaryKey);
        dimUnless(MatchType::Attribute, *_attributeIcons[index]->GetNode());
    }
}

Task<> LiveResultEventPointView::ShowAndAnimateAsync(Ref<LiveResultEventPointDetailView> view, int point,
                                                     float duration)
{
    co_await view->ShowAsync(duration);
    view->AnimatePointAsync(point, 0, "", duration).Forget();
    co_await AnimateTotalPointAsync(point, duration);
}

Task<> LiveResultEventPointView::AnimateTotalPointAsync(int addPoint, float duration)
{
    const int before = std::exchange(_currentTotalPoint, _currentTotalPoint + addPoint);
    return _totalPointView->AnimatePointAsync(_currentTotalPoint, before, "", duration);
}
