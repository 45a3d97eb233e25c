#include "features/profile/figures/UserRankDetailPopUp.h"

#include "features/profile/figures/UserRankDetailGridView.h"
#include "master/characters/ExpMasters.h"
#include "shared/Player.h"
#include "ui/gauges/ExpDiffModel.h"

REGISTER_COMPONENT(UserRankDetailPopUp, QZVPopupContentBase);

namespace {

// Returns the lowest rank, and the ranks that allow more friends or more support cards than the rank before them. The
// highest rank comes first.
std::vector<const UserExpMaster*> RanksThatBringMore()
{
    std::vector<const UserExpMaster*> ranks = UserExpMaster::GetList();
    std::ranges::sort(ranks, {}, &UserExpMaster::Level);
    std::vector<const UserExpMaster*> steps;
    std::set<std::pair<int, int>> known;
    for (const UserExpMaster* rank : ranks) {
        if (known.emplace(rank->DeckSupportCardNum, rank->MaxFriendCount).second)
            steps.insert(steps.begin(), rank);
    }
    return steps;
}

} // namespace

Task<> UserRankDetailPopUp::ShowAsync()
{
    const Shared::Objects::Level level = Player::Data->Profile->Level;
    const auto ranks = RanksThatBringMore();
    _view->Initialize();
    _view->SetList(ranks);
    _currentLevelText->SetNumber(level.Value);
    _totalExpText->SetNumber(level.Exp);
    _toNextLevelExpText->SetNumber(ExpGaugeModel(level, UserExpMaster::LevelToExp).ExpToNextLevel);

    SetTitle(CommonTextType::RankDetail);
    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();

    const auto ahead =
        std::ranges::count_if(ranks, [&](const UserExpMaster* rank) { return rank->Level >= level.Value; });
    if (ahead > 0)
        _view->UpdateSelection(static_cast<int>(ahead) - 1, {.Mode = ScrollSnapMode::TopLeft});
}
