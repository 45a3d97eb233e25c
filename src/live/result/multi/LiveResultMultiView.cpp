#include "live/result/multi/LiveResultMultiView.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Camera.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/multi/MultiLiveConsts.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/stamps/StampModule.h"
#include "live/result/multi/LiveResultMultiViewCell.h"
#include "shared/helpers/Collections.h"

using Orvel::Extensions::GetOrDefault;

REGISTER_COMPONENT(LiveResultMultiView);

Task<> LiveResultMultiView::InitializeAsync(Ref<MultiConnectionHolderModule> holder, Ref<Camera> camera,
                                            OrderedMap<std::int64_t, Shared::Services::LiveFriendStatus> friendStatuses)
{
    const auto stage = co_await ClubBackgroundModule::GetInstanceAsync();
    const auto& users = holder->Users();
    const std::vector<int> leftPlaces = holder->LeftPlaces();
    const auto playOf = [&holder](const Shared::Objects::RoomUser& user) {
        return GetOrDefault(holder->PlayData(), user.Id);
    };

    for (std::size_t index = 0; index < std::min({users.size(), _cell.size(), stage->Characters().size()}); ++index) {
        const Ref<LiveResultMultiViewCell> cell = _cell[index];
        const Vector2 feet = camera->ToScreen(stage->Characters()[index]->GetTransform()->WorldPosition());
        cell->GetRect()->SetPosition(GetRect()->FromWorld(feet).XY());

        const auto [score, clearRank, hasFinished] = playOf(users[index]);
        cell->SetData(users[index], score.Score, clearRank, MultiLiveConsts::PlayerTextColor.at(index),
                      GetOrDefault(friendStatuses, users[index].Id));
        if (!hasFinished && std::ranges::count(leftPlaces, static_cast<int>(index)) > 0)
            cell->SetLeft();
        // Members with equal scores have the same place in the ranking.
        if (holder->IsBattle())
            cell->RenderRank(static_cast<int>(std::ranges::count_if(
                users, [&](const auto& other) { return playOf(other).Score.Score > score.Score; })));
        cell->SetActive(true);
    }
    KeepApart();
}

// Moves overlapping cells apart. They overlap when dancers stand close to each other or one behind the other. Two
// neighbouring cells share the missing distance. As this may push them over the next cell, several rounds are needed.
void LiveResultMultiView::KeepApart()
{
    constexpr float Distance = 252;
    constexpr int Rounds = 12;
    const auto placeOf = [](const Ref<Rect>& cell) { return cell->Position().x; };
    std::vector<Ref<Rect>> cells;
    for (const Ref<LiveResultMultiViewCell> cell : _cell)
        if (cell->GetNode()->IsActive())
            cells.push_back(cell->GetRect());
    std::ranges::sort(cells, {}, placeOf);
    for (int round = 0; round < Rounds; ++round) {
        for (std::size_t index = 1; index < cells.size(); ++index) {
            const float half = std::max(0.0f, Distance - placeOf(cells[index]) + placeOf(cells[index - 1])) / 2;
            cells[index - 1]->SetX(placeOf(cells[index - 1]) - half);
            cells[index]->SetX(placeOf(cells[index]) + half);
        }
    }
}

std::vector<Ref<Rect>> LiveResultMultiView::StampAreas() const
{
    return StampModule::AreasOf(_cell);
}
