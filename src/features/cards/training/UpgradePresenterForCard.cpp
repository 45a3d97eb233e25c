#include "features/cards/training/UpgradePresenterForCard.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/GoHome.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "features/cards/training/CardTraining.h"
#include "features/cards/training/UpgradeAnimation.h"
#include "framework/appbase/Popup.h"
#include "master/cards/CardMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(UpgradePresenterForCard, UpgradePresenterBase);

using namespace Shared::Objects;

Task<> UpgradePresenterForCard::InitializeAsync(std::shared_ptr<Card> card)
{
    _card = std::move(card);
    _titleHeaderModule->UpdateData(CommonTextType::Unit, UpgradeName());
    Initialize();
    return {};
}

Task<> UpgradePresenterForCard::FinishOpenAsync()
{
    if (TutorialManager::IsMainTutorial())
        _tutorialNavigator = TutorialNavigator::Show({}, GetText(CommonTextType::PleaseChooseUsingItems));
    return UpgradePresenterBase::FinishOpenAsync();
}

Task<> UpgradePresenterForCard::ExecuteAsync()
{
    if (!co_await CardTraining::ConfirmAsync(UpgradeName(), CardTraining::WarningOfLoss(LostExp())))
        co_return;

    const int prevCharacterRank = Player::GetCharacterRank(_card->Master()->CharacterPrimaryKey);
    const Card cardBefore = *_card;
    if (!co_await CardTraining::ApplyAsync(_card, ConnectAsync(_selectModel->GetUsedStocks())))
        co_return;
    _choice->Items.clear();
    if (_tutorialNavigator) {
        Destroy(_tutorialNavigator->GetNode());
        TutorialManager::UpdatePhase(TutorialPhase::FinishCardUpgrade);
    }

    co_await _animation->AnimateAsync(cardBefore, *_card, prevCharacterRank);
    co_await (TutorialManager::IsMainTutorial() ? GoHomeAsync() : OnExecuteAsync(cardBefore));
}

Task<> UpgradePresenterForCard::OnExecuteAsync(Card)
{
    co_await Popup().ShowOkPopupAsync(Format(CommonTextType::MaxUpgraded, UpgradeName()));
    ExitUpgradeScenes();
}
