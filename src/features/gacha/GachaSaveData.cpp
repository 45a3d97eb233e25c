#include "features/gacha/GachaSaveData.h"

#include "app/home/HomeNews.h"
#include "app/tutorial/TutorialManager.h"
#include "core/RecordTable.h"
#include "framework/PerLogin.h"
#include "master/gacha/GachaMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/HomeRecords.h"

namespace {

PerLogin<GachaSaveData::EndDates> overrideEndDates;

const HomeNews newGachas(HomeButton::Gacha, [] { return GachaSaveData::Load().HasNewGacha(); });
const HomeNews endDates(HomeOrder::Silent, [](const Shared::Services::HomeDataResponse& news, HomeNews::Notices&) {
    GachaSaveData::UpdateEndDate(news.GachaOverrideEndDate);
});

OrderedSet<int> ThoseOf(const std::vector<const GachaMaster*>& gachas, const OrderedSet<int>& ids)
{
    OrderedSet<int> kept;
    for (const int id : ids) {
        if (std::ranges::find(gachas, id, &GachaMaster::Id) != gachas.end())
            kept.insert(id);
    }
    return kept;
}

} // namespace

bool GachaSaveData::HasNewGacha() const
{
    return std::ranges::any_of(GetValidGachaMasters(),
                               [this](const GachaMaster* gacha) { return !CheckedGachaIDs.contains(gacha->Id); });
}

std::vector<const GachaMaster*> GachaSaveData::GetNeedLoginPerformanceGachaList() const
{
    auto gachas = GetValidGachaMasters();
    std::erase_if(gachas, [this](const GachaMaster* gacha) {
        return !gacha->ShowHomeAnimation || CheckedLoginGachaIDs.contains(gacha->Id);
    });
    return gachas;
}

void GachaSaveData::UpdateFirstGachaId(int newGachaId)
{
    LastCheckGachaId = newGachaId;
    Save();
}

void GachaSaveData::CheckGachaType(int newGachaType)
{
    CheckedGachaTypes.insert(newGachaType);
    Save();
}

std::vector<const GachaMaster*> GachaSaveData::GetValidGachaMasters()
{
    const Date now = DateTimeHelper::Now();
    const bool isTutorial = TutorialManager::IsMainTutorial();
    return GachaMaster::Where([&](const GachaMaster* gacha) {
        return gacha->StartDate <= now && now <= GetEndDate(gacha) && gacha->IsTutorial() == isTutorial;
    });
}

Date GachaSaveData::GetEndDate(const GachaMaster* gacha)
{
    const auto found = overrideEndDates->find(gacha->Id);
    return found == overrideEndDates->end() ? gacha->EndDate : found->second;
}

std::string GachaSaveData::GetEndDateString(const GachaMaster* gacha)
{
    const Date endDate = GetEndDate(gacha);
    if (!DateTimeHelper::NeedsRemainString(endDate))
        return GetText(CommonTextType::NoTimeLimit);
    return DateTexts::Until(endDate);
}

void GachaSaveData::UpdateEndDate(EndDates endDates)
{
    *overrideEndDates = std::move(endDates);
}

void GachaSaveData::OnAfterDeserialize()
{
    const auto gachas = GetValidGachaMasters();
    CheckedGachaIDs = ThoseOf(gachas, CheckedGachaIDs);
    CheckedLoginGachaIDs = ThoseOf(gachas, CheckedLoginGachaIDs);
}

const RecordTable<GachaSaveData>& GachaSaveData::Describe()
{
    static const RecordTable<GachaSaveData> table{
        "GachaSaveData",
        {"_checkedGachaIDs", &GachaSaveData::CheckedGachaIDs},
        {"_checkedLoginGachaIDs", &GachaSaveData::CheckedLoginGachaIDs},
        {"_checkedGachaTypes", &GachaSaveData::CheckedGachaTypes},
        {"LastCheckGachaId", &GachaSaveData::LastCheckGachaId},
    };
    return table;
}
