#include "features/profile/figures/FriendScoreComparisonPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "features/music/widgets/DifficultyLabel.h"
#include "features/profile/figures/FriendScoreList.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"
#include "ui/text/LoopText.h"

using Shared::Objects::FriendStatus;

REGISTER_COMPONENT(FriendScoreComparisonPopup, QZVPopupContentBase);

Task<> FriendScoreComparisonPopup::ShowAsync(ChartModel model, ScoreViewType type)
{
    const bool isTechnical = type == ScoreViewType::TechnicalScore;
    SetTitle(isTechnical ? CommonTextType::TechnicalScoreRankingInFriend : CommonTextType::ScoreRankingInFriend);
    co_await PrepareAsync(FetchAsync(model.Master->Id));
    // The player is added as a favourite friend, so that the filter for favourites does not hide the player's own
    // score.
    if (model.ClearInfo->GetScore(type) != 0)
        _entries.push_back({Player::Data->Profile, model.ClearInfo, FriendStatus::FavoriteFriend});

    _musicTitle->Run(model.Master->Music()->Name);
    _difficultLevelText->SetText(model.Master->LevelText());
    _difficultLabel->SetData(model.Master->Difficulty);
    _list->Initialize(GetText(isTechnical ? CommonTextType::TechnicalScore : CommonTextType::NormalScore));
    SoundExtensions::AddSE(_favoriteFriendToggle->OnChanged).Add(this, [this, type](bool isOn) {
        SetViewData(type, isOn);
    });
    SetViewData(type, false);
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}

Task<> FriendScoreComparisonPopup::FetchAsync(int chartId)
{
    _entries = co_await ApiClient::Create<Shared::Services::ILiveService>().GetFriendScoreAsync(chartId);
}

void FriendScoreComparisonPopup::SetViewData(ScoreViewType type, bool favoritesOnly)
{
    std::vector<FriendScore> rows;
    for (const auto& entry : _entries) {
        if (!favoritesOnly || entry.Status == FriendStatus::FavoriteFriend)
            rows.push_back({entry.Profile, entry.ClearInfo->GetScore(type)});
    }
    std::ranges::stable_sort(rows, std::greater(), &FriendScore::Point);
    for (int index = 0; index < std::ssize(rows); ++index)
        rows[index].Rank = index > 0 && rows[index - 1].Point == rows[index].Point ? rows[index - 1].Rank : index + 1;

    _list->SetList(rows);
    if (const auto own = std::ranges::find(rows, Player::Data->Profile, &FriendScore::Profile); own != rows.end())
        _list->UpdateSelection(static_cast<int>(own - rows.begin()), {.Mode = ScrollSnapMode::Center});
}
