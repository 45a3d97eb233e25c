#include "features/cards/training/SkillUpgradePresenter.h"

#include "features/cards/SingleCardDebugStarterBase.h"
#include "features/cards/detail/CardSkillView.h"
#include "features/cards/items/UpgradeItemSelectModel.h"
#include "master/cards/CardMaster.h"
#include "net/ApiClient.h"
#include "shared/api/ICardService.h"
#include "shared/helpers/CommonTexts.h"

using namespace Shared::Objects;
using namespace Shared::Services;

class SkillUpgradeDebugStarter : public SingleCardDebugStarterBase<SkillUpgradePresenter> {
    bool IsValid(const Card& card) const override { return card.CanSkillLevelUp(); }
};

REGISTER_COMPONENT(SkillUpgradePresenter, UpgradePresenterForCardLevel);
REGISTER_COMPONENT(SkillUpgradeDebugStarter);

std::string SkillUpgradePresenter::UpgradeName() const
{
    return GetText(CommonTextType::SkillUp);
}

bool SkillUpgradePresenter::CanUseItem(const StockMaster* stock) const
{
    return stock->Category == StockCategory::SkillExp;
}

std::shared_ptr<UseItemSelectModel> SkillUpgradePresenter::CreateModel(const UseItemSelectModel::Items& items) const
{
    const int cap = _card->Master()->MaxSkillExpMaster()->TotalExp;
    return std::make_shared<SkillUpgradeItemSelectModel>(_card->SkillLevel.Exp, cap, items, _card->Master());
}

ExpDiffModel SkillUpgradePresenter::CreateDiffModel(const Card& card) const
{
    return {card.SkillLevel, card.SkillLevelToExp()};
}

int SkillUpgradePresenter::GetLevelValue(int currentValue) const
{
    const auto isReached = [&](const SkillExpMaster* row) {
        return row->RarityId == _card->Master()->RarityPrimaryKey && row->TotalExp <= currentValue;
    };
    return SkillExpMaster::Where(isReached).back()->Level;
}

void SkillUpgradePresenter::ShowPreview(Level level)
{
    Card after = *_card;
    after.SkillLevel = level;
    _cardSkillView->SetData(after);
}

Task<UpgradeCardResponse> SkillUpgradePresenter::ConnectAsync(UseItemSelectModel::Items usedStocks) const
{
    return ApiClient::Create<ICardService>().UpgradeSkillAsync(_card->Id, std::move(usedStocks));
}

Task<> SkillUpgradePresenter::OnExecuteAsync(Card cardBefore)
{
    return _card->CanSkillLevelUp() ? SceneManager::ReloadActiveSceneAsync()
                                    : UpgradePresenterForCard::OnExecuteAsync(std::move(cardBefore));
}
