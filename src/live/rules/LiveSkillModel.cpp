#include "live/rules/LiveSkillModel.h"

#include "engine/text/Markup.h"
#include "master/cards/CardMaster.h"
#include "shared/helpers/CommonTexts.h"

LiveSkillModel::LiveSkillModel(std::shared_ptr<Shared::Objects::Card> card, std::optional<std::string> userName)
    : Card(std::move(card)),
      Parameter(*Card),
      InvokeText(userName ? Format(CommonTextType::SkillCastFrom, EscapeMarkup(*userName))
                          : GetText(CommonTextType::SkillCast)),
      NameAndLevel(fmt::format("{} Lv.{}", Card->Master()->SkillName, Card->SkillLevel.Value))
{
}

std::vector<LiveSkillModel> LiveSkillModel::Of(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards)
{
    return std::vector<LiveSkillModel>(cards.begin(), cards.end());
}
