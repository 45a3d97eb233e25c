#include "live/result/multi/LiveResultMultiScorePopup.h"

#include "features/multi/MultiLiveConsts.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "live/result/LiveResultData.h"
#include "live/result/multi/LiveResultMultiScoreCell.h"
#include "live/rules/LiveModel.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/helpers/Collections.h"
#include "shared/logic/LiveCalculator.h"

using Orvel::Extensions::GetOrDefault;
using Shared::Logic::LiveCalculator;

REGISTER_COMPONENT(LiveResultMultiScorePopup, QZVPopupContentBase);

Task<> LiveResultMultiScorePopup::ShowAsync(Ref<MultiConnectionHolderModule> holder,
                                            std::shared_ptr<LiveResultData> data, ScoreViewType type)
{
    if (data->IsMedley())
        SetTitle(CommonTextType::LiveResultMemberScoreMedley);
    else
        SetTitle(CommonTextType::LiveResultMemberScore, data->LiveModel->FirstChart()->Master->Music()->Name);

    for (std::size_t index = 0; index < std::min(holder->Users().size(), _cells.size()); ++index) {
        const auto& user = holder->Users()[index];
        const auto charts = GetOrDefault(holder->Charts(), user.Id);
        auto play = GetOrDefault(holder->PlayData(), user.Id);
        if (type == ScoreViewType::TechnicalScore) {
            const bool disableSoflan = GetOrDefault(holder->AssistStatuses(), user.Id) & 1;
            play.Score.Score =
                charts.empty()
                    ? 0
                    : LiveCalculator::CalculateTechnicalScore(play.Score.GetEvaluationCounts(),
                                                              LiveCalculator::GetTotalNoteCount(charts), disableSoflan);
        }

        const Ref<LiveResultMultiScoreCell> cell = _cells[index];
        cell->SetActive(true);
        cell->SetUser(user, MultiLiveConsts::PlayerTextColor.at(index));
        cell->SetDifficulty(charts);
        cell->SetScore(play.Score, play.ClearRank, type);
        if (data->LiveModel->HasLivePass())
            cell->ShowLivePassObjects();
    }
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
