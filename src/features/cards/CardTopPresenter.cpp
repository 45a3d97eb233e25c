#include "features/cards/CardTopPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "assets/sound/SoundExtensions.h"
#include "features/cards/list/CardListPresenter.h"
#include "features/navigator/CharacterModule.h"
#include "features/story/select/StoryTopPresenter.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/episodes/ChapterMasters.h"
#include "ui/extensions/UiEventExtensions.h"

using Shared::Objects::Card;

class CardDetailPresenter;
class CardStackPresenter;
class CardUpgradePresenter;
class LimitBreakPresenter;
class SkillUpgradePresenter;

class CardTopDebugStarter : public DebugStarterBase<CardTopPresenter> {};

REGISTER_COMPONENT(CardTopPresenter, StandardSceneBase);
REGISTER_COMPONENT(CardTopDebugStarter);

static const SceneLink cardTopLink("CardTop");

namespace {

template <class Presenter>
void SetCardListButton(Button& button, CardListContext::Test condition, CommonTextType title,
                       std::shared_ptr<CardListContext> context = std::make_shared<CardListContext>())
{
    UiEventExtensions::SetLoadScene<CardListPresenter>(
        SoundExtensions::AddSE(button.OnClick),
        CardListPresenter::Leading(Type::Of<Presenter>(), std::move(condition), title, std::move(context)));
}

std::shared_ptr<CardListContext> ContextWithout(std::string textWithoutCards)
{
    auto context = std::make_shared<CardListContext>();
    context->TextWithoutCards = std::move(textWithoutCards);
    return context;
}

// Returns the context for the list of cards that can be stacked. At first, the list shows only cards with a spare copy.
// A toggle adds the cards that can only be stacked with the common item.
std::shared_ptr<CardListContext> StackListContext()
{
    auto context = ContextWithout("有記憶體可用的成員會出現在這裡。");
    context->SpecificFilter = [&showsAll = context->SpecificToggle](const Card& card) {
        return showsAll || card.HasDuplicateCard();
    };
    return context;
}

} // namespace

Task<> CardTopPresenter::InitializeAsync()
{
    using enum CommonTextType;
    _titleHeaderModule->UpdateData(Unit, Select);
    const std::string nothingToRaise = "現在沒有可以提升的成員。";
    SetCardListButton<CardUpgradePresenter>(*_upgradeCardButton, &Card::CanLevelUp, TrainingMemberSelect,
                                            ContextWithout(nothingToRaise));
    SetCardListButton<SkillUpgradePresenter>(*_upgradeSkillButton, &Card::CanSkillLevelUp, SkillUpMemberSelect,
                                             ContextWithout(nothingToRaise));
    SetCardListButton<LimitBreakPresenter>(*_limitBreakButton, &Card::CanLimitBreak, LimitBreakMemberSelect,
                                           ContextWithout("等級練滿、還能突破的成員會出現在這裡。"));
    SetCardListButton<CardStackPresenter>(*_stackButton, &Card::CanStack, CardStackMemberSelect, StackListContext());
    SetCardListButton<CardDetailPresenter>(*_cardListButton, [](const Card&) { return true; }, MemberList);
    _storyNewBadge->SetActive(StoryTopPresenter::HasNewEpisode());
    _characterNewBadge->SetActive(
        IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(CharacterEpisodeMaster::GetValidList()));
    return {};
}

Task<> CardTopPresenter::OpenAsync()
{
    _characterModule->ShowRandomAsync(Live2DUIPosition::Center, true).Forget();
    return StandardSceneBase::OpenAsync();
}

Task<> CardTopPresenter::FinishOpenAsync()
{
    for (const Ref<ClipPlayer>& animation : _startAnimations)
        animation->Play();
    if (TutorialManager::IsMainTutorial())
        TutorialNavigator::Show(_upgradeCardButton, {}, 0);
    return StandardSceneBase::FinishOpenAsync();
}
