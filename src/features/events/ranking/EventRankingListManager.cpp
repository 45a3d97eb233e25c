#include "features/events/ranking/EventRankingListManager.h"

#include "features/profile/ProfileView.h"
#include "shared/Player.h"
#include "ui/NumberExtensions.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EventRankingListCell);
REGISTER_COMPONENT(EventRankingListManager);

bool EventRankingData::IsMyself() const
{
    return UserProfile && UserProfile->Id == Player::Data->Profile->Id;
}

void EventRankingListCell::UpdateData(const EventRankingData& data)
{
    ShowRank(data);
    _isMyselfObject->SetActive(data.IsMyself());
    _profileView->SetActive(data.UserProfile != nullptr);
    if (data.UserProfile)
        _profileView->SetData(*data.UserProfile);

    if (data.OverwritePointText.empty())
        _eventPoints->SetNumber(data.Point);
    else
        _eventPoints->SetText(data.OverwritePointText);
    _pointTypeName->SetText(data.PointTypeName);
    ShowTexture(data.PointTypeIconPath, _pointTypeIcon, LoadingLook::Transparent);
}

void EventRankingListCell::ShowRank(const EventRankingData& data)
{
    const bool isOverwritten = !data.OverwriteRankText.empty();
    const bool isTop = !isOverwritten && data.Rank >= 1 && data.Rank <= std::ssize(*_topRankSprites);
    _overwriteRankText->SetActive(isOverwritten);
    _overwriteRankText->SetText(data.OverwriteRankText);
    _topRankImage->SetActive(isTop);
    if (isTop)
        _topRankImage->SetPicture(_topRankSprites->at(data.Rank - 1));
    _rank->SetActive(!isOverwritten && !isTop);
    _rank->SetText(fmt::format("<size={0}>{1}</size><size=30>{2}</size>", GetRankFontSize(data.Rank), data.Rank,
                               NumberExtensions::GetOrdinal(data.Rank)));
}

int EventRankingListCell::GetRankFontSize(int rank)
{
    if (rank < 1'000)
        return 78;
    if (rank < 10'000)
        return 64;
    return rank < 100'000 ? 52 : 44;
}

void EventRankingListManager::ScrollToMySelf()
{
    const auto mine = std::ranges::find_if(_dataList, &EventRankingData::IsMyself);
    if (mine != _dataList.end())
        UpdateSelection(static_cast<int>(mine - _dataList.begin()), {.Mode = ScrollSnapMode::Center});
}
