#include "server/players/DJBooth.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "server/calls/Call.h"
#include "server/players/Passes.h"
#include "server/system/ServerContent.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/CommonValueType.h"

namespace Server {

using Shared::Services::DJBoothMedley;

namespace {

struct NewBooth {
    static constexpr const char* FileName = "DJBooth.json";

    std::string Title;
    std::vector<int> FirstMusicIds;

    static const RecordTable<NewBooth>& Describe()
    {
        static const RecordTable<NewBooth> table{
            "NewBooth",
            {"Title", &NewBooth::Title},
            {"FirstMusicIds", &NewBooth::FirstMusicIds},
        };
        return table;
    }
};

int MostSetlistsOf(Call& call, std::int64_t userId)
{
    using enum CommonValueType;
    const auto passEnd = call.RecordOf<Passes>(userId).EndOf(Shared::Consts::PurchaseConsts::LivePassId);
    return CommonValueTypeExtensions::GetValue(passEnd > call.Now() ? DJBoothSetlistLivePassMaxCount
                                                                    : DJBoothSetlistMaxCount);
}

} // namespace

const RecordTable<DJBooth>& DJBooth::Describe()
{
    static const RecordTable<DJBooth> table{"DJBooth", {0, "Setlists", &DJBooth::Setlists}};
    return table;
}

std::vector<DJBoothMedley*> SetlistsOf(Call& call, std::int64_t userId)
{
    const int most = MostSetlistsOf(call, userId);
    std::vector<DJBoothMedley*> usable;
    for (DJBoothMedley& setlist : call.RecordOf<DJBooth>(userId).Setlists) {
        if (setlist.SetlistId <= most)
            usable.push_back(&setlist);
    }
    return usable;
}

void FurnishBooth(Call& call)
{
    const auto& content = ServerContent<NewBooth>();
    auto& all = call.Record<DJBooth>().Setlists;
    for (int id = static_cast<int>(all.size()) + 1; id <= MostSetlistsOf(call, call.UserId()); ++id)
        all.push_back(DJBoothMedley::Create(Format(content.Title, id), std::nullopt, false, id));

    const auto usable = SetlistsOf(call, call.UserId());
    if (std::ranges::any_of(usable, &DJBoothMedley::IsActive))
        return;
    const auto playable = std::ranges::find_if(usable, &DJBoothMedley::IsValidMedley);
    DJBoothMedley& opened = playable == usable.end() ? *usable.at(0) : **playable;
    if (playable == usable.end())
        opened.MusicIds = content.FirstMusicIds;
    opened.IsActive = true;
}

} // namespace Server
