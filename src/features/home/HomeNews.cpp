#include "features/home/HomeNews.h"

#include "features/home/HomeArrivals.h"
#include "features/information/InformationSaveData.h"
#include "framework/PerLogin.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/IHomeService.h"

static PerLogin<HomeNews::LoginBonuses> unseenBonuses;

Task<std::shared_ptr<const HomeNews::Response>> HomeNews::FetchAsync()
{
    const auto read = InformationSaveData::Load().ReadInformationIds;
    const auto service = ApiClient::Create<Shared::Services::IHomeService>();
    const auto news =
        std::make_shared<const Response>(co_await Merged(service.GetHomeDataAsync({read.begin(), read.end()})));
    HomeArrivals::Add(HomeShare::ReceiveAll(*news));
    // One without a new stamp does not hide a stamp that nobody has seen.
    for (const auto& [id, bonus] : news->LoginBonuses)
        if (bonus.isGetNow() || !unseenBonuses->contains(id))
            (*unseenBonuses)[id] = bonus;
    co_return news;
}

HomeNews::LoginBonuses HomeNews::TakeLoginBonuses()
{
    return std::exchange(*unseenBonuses, {});
}
