#include "server/testing/newcomer/CardCollector.h"

#include "master/gacha/GachaMaster.h"
#include "server/calls/Call.h"
#include "server/players/GachaBook.h"
#include "shared/Player.h"
#include "shared/api/IGachaService.h"

#include <numeric>

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

void CardCollector::Draw()
{
    HoldAudition();
    while (true) {
        std::optional<std::pair<int, int>> next; // the draw's id, and the `count` for DrawGachaAsync
        _day.Look([&](Call& call) {
            double cheapest = 0;
            for (const GachaDrawMaster* draw : GachaDrawMaster::GetList()) {
                const GachaMaster* gacha = draw->Gacha();
                GachaBook& book = GachaBook::Of(call);
                if (gacha->Type == GachaType::Audition || !book.IsRunning(gacha, call.Now())
                    || (draw->DrawLimit > 0 && book.IsUsedUp(draw, call.Now()))
                    || (draw->StockPrimaryKey != StockMaster::FreeDiamondId
                        && draw->Stock()->Category != StockCategory::GachaTicket)
                    || (gacha->IsTutorial()
                        && TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase)))
                    continue;
                const bool isEarlierStepOpen =
                    gacha->Type == GachaType::StepUp && std::ranges::any_of(gacha->GetDraws(), [&](const auto* step) {
                        return step->Id < draw->Id && !book.IsUsedUp(step, call.Now());
                    });
                const int held = Player::GetStockNum(draw->StockPrimaryKey);
                const int cards = std::accumulate(draw->DrawAmounts.begin(), draw->DrawAmounts.end(), 0);
                const bool isTicket = draw->StockPrimaryKey != StockMaster::FreeDiamondId;
                const double price = isTicket ? 0 : static_cast<double>(draw->StockAmount) / cards;
                if (isEarlierStepOpen || held < draw->StockAmount || (price > 0 && cards < 10)
                    || (next && price >= cheapest))
                    continue;
                cheapest = price;
                next = {draw->Id, isTicket ? std::min(held, draw->Stock()->ConsumeAmount) : 1};
            }
        });
        if (!next)
            return;
        _day.Note("draws", [&] {
            const auto reply = _day.Device.Call(IGachaService::DrawGachaAsync, next->first, next->second);
            _day.Diary.DrawnCards += static_cast<int>(reply.DrawCards.size());
        });
    }
}

void CardCollector::HoldAudition()
{
    constexpr int AuditionDraw = 301;
    bool hasForm = false;
    _day.Look([&](Call&) { hasForm = Player::GetStockNum(GachaDrawMaster::Get(AuditionDraw)->StockPrimaryKey) > 0; });
    if (!hasForm)
        return;
    for (int time = 0; time < GachaDrawMaster::Get(AuditionDraw)->DrawLimit; ++time)
        _day.Device.Call(IGachaService::DrawGachaAsync, AuditionDraw, 1);
    _day.Diary.DrawnCards +=
        static_cast<int>(_day.Device.Call(IGachaService::SelectAuditionAsync, AuditionDraw, 0).DrawCards.size());
}

} // namespace Server
