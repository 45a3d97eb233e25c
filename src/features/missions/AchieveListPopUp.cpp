#include "features/missions/AchieveListPopUp.h"

#include "core/Strings.h"
#include "engine/layout/CloneShown.h"
#include "features/missions/AchieveListCell.h"
#include "master/music/MusicMaster.h"
#include "shared/logic/LiveCalculator.h"

using Shared::Objects::ClearInfo;

// The row for one kind of goal. Its value tells how far the player has come, such as their longest combo.
class AchieveListRow : public Component {
public:
    void SetData(std::string_view title, std::string_view value)
    {
        _title->SetText(title);
        _value->SetText(value);
    }
    Ref<Node> Context() const { return _context; }

private:
    Wired<Label> _title{this, "_title"};
    Wired<Label> _value{this, "_value"};
    Wired<Node> _context{this, "_context"};
};

REGISTER_COMPONENT(AchieveListRow);
REGISTER_COMPONENT(AchieveListPopUp, QZVPopupContentBase);

Task<> AchieveListPopUp::ShowAsync(const ChartMaster* chart, std::vector<AchieveInfo> achieves,
                                   std::shared_ptr<ClearInfo> clearInfo)
{
    SetTitle(CommonTextType::AchievementCompleteRewardList, ToUpper(EnumName(chart->Difficulty)), chart->Music()->Name);
    std::ranges::stable_sort(achieves, {}, &AchieveInfo::TargetValue);
    const ClearInfo best = clearInfo ? *clearInfo : ClearInfo();
    const ScoreRank rank = Shared::Logic::LiveCalculator::GetScoreRank(best.Score, {chart});
    AddRow(CommonTextType::ScoreRank, EnumName(rank), ChartAchieveType::Score, achieves);
    AddRow(CommonTextType::ComboCount, std::to_string(best.MaxCombo), ChartAchieveType::Combo, achieves);
    AddRow(CommonTextType::ClearCount, std::to_string(best.ClearCount), ChartAchieveType::ClearCount, achieves);

    co_await AddOKButtonAsync(false);
    co_await ShowAsync();
}

void AchieveListPopUp::AddRow(CommonTextType title, const std::string& value, ChartAchieveType type,
                              const std::vector<AchieveInfo>& achieves)
{
    const Ref<AchieveListRow> row = CloneShown(_rowBase);
    row->SetData(GetText(title), value);
    for (const AchieveInfo& achieve : achieves) {
        if (achieve.Master->Type == type)
            CloneShown(_cellBase, row->Context())->Show(achieve);
    }
}
