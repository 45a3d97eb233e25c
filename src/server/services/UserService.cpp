#include "master/items/StockMaster.h"
#include "master/profile/ProfileMasters.h"
#include "server/calls/Routes.h"
#include "server/players/Ledger.h"
#include "server/players/Mileage.h"
#include "server/players/Passes.h"
#include "server/players/PlayerTexts.h"
#include "server/players/Profiles.h"
#include "server/players/Stamina.h"
#include "server/players/TutorialProgress.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"
#include "shared/consts/Consts.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

void CheckChoice(const std::vector<int>& ids, CommonValueType maxCount, FunctionRef<bool(int)> isAvailable)
{
    Require(std::ssize(ids) <= CommonValueTypeExtensions::GetValue(maxCount), ApiStatusCode::LimitExceed);
    for (const int id : ids)
        Require(isAvailable(id) && std::ranges::count(ids, id) == 1, ApiStatusCode::BadRequest);
}

// Returns those of the given switches that this server knows, each once, in the order of their declaration. Unknown
// switches are left out, but the call is not refused: the client does not wait for the reply, so the player would not
// understand an error message.
template <class Enumeration> std::vector<Enumeration> KnownSwitches(const std::vector<Enumeration>& switches)
{
    std::vector<Enumeration> known = EnumValues<Enumeration>();
    std::erase_if(known, [&](Enumeration value) { return std::ranges::count(switches, value) == 0; });
    return known;
}

std::shared_ptr<UserResponse> GetFullUserInfo(Call& call)
{
    // The client gets a copy of the record, without what the player has lost for the time being, such as the honours of
    // a pass that has ended. The stored record keeps these honours.
    const auto shown = std::make_shared<UserResponse>(*Player::Data);
    shown->Profile = OwnProfile(call, call.UserId());
    return shown;
}

void EditNickname(Call&, std::string nickname)
{
    CheckPlayerText(nickname, CommonValueType::NicknameMaxLength, Blank::Refused);
    Player::Data->Profile->Nickname = std::move(nickname);
    ReachTutorialPhase(TutorialPhase::FinishNameInput);
}

void EditComment(Call&, std::string comment)
{
    CheckPlayerText(comment, CommonValueType::CommentMaxLength, Blank::Allowed);
    Player::Data->Profile->Comment = std::move(comment);
}

std::vector<int> ChangeHonor(Call& call, std::vector<int> honorIds)
{
    std::erase(honorIds, 0);
    CheckChoice(honorIds, CommonValueType::HonorMaxCount, [](int id) {
        const HonorMaster* honor = HonorMaster::GetOrDefault(id);
        return Player::Data->Inventory.Honors.contains(id) || (honor && honor->IsLentByPass());
    });
    // If a pass has ended while the player was wearing its honour, only that honour is taken off. The others are still
    // accepted.
    TakeOffLentHonors(call, call.UserId(), honorIds);
    return Player::Data->Profile->Honors = std::move(honorIds);
}

void EditFavoriteStamps(Call&, std::vector<int> stampIds)
{
    const auto usable = Player::GetStamps();
    Require(std::ssize(stampIds) <= CommonValueTypeExtensions::GetValue(CommonValueType::FavoriteStampMaxCount),
            ApiStatusCode::LimitExceed);
    // An empty slot is a zero. The zeros are left out of the check below, but they are stored, so that the stamps keep
    // their places.
    std::vector<int> chosen = stampIds;
    std::erase(chosen, 0);
    CheckChoice(chosen, CommonValueType::FavoriteStampMaxCount,
                [&](int id) { return std::ranges::count(usable, id, &StampMaster::Id) > 0; });
    Player::Data->FavoriteStamps = std::move(stampIds);
}

std::vector<ProfileAccessType> GetProfileConfigs(Call& call)
{
    return call.Record<PlayerSettings>().HiddenFromOthers;
}

void SetProfileConfigs(Call& call, const std::vector<ProfileAccessType>& disabledTypes)
{
    call.Record<PlayerSettings>().HiddenFromOthers = KnownSwitches(disabledTypes);
}

std::vector<PushNotificationType> GetPushNotificationConfig(Call& call)
{
    return call.Record<PlayerSettings>().DisabledNotifications;
}

void SetPushNotificationConfig(Call& call, const std::vector<PushNotificationType>& disabledTypes)
{
    call.Record<PlayerSettings>().DisabledNotifications = KnownSwitches(disabledTypes);
}

TutorialPhase ProcessTutorialPhase(Call&, TutorialPhase phase)
{
    Require(IsDefined(phase), ApiStatusCode::BadRequest);
    ReachTutorialPhase(phase);
    return Player::Data->TutorialPhase;
}

MileageStatus GetMileageStatus(Call& call)
{
    const Mileage& mileage = Mileage::Of(call);
    return {mileage.Rank, mileage.Points};
}

int GetTodayVoltageDiamondCount(Call& call)
{
    return DiamondRecoveriesToday(call);
}

RecoveryVoltageResponse RecoveryVoltage(Call& call, const OrderedMap<int, int>& useStocks)
{
    Ledger ledger(call);
    if (const int* price = useStocks.Find(StockMaster::FreeDiamondId); price && useStocks.size() == 1)
        RecoverStaminaWithDiamonds(call, ledger, *price);
    else
        RecoverStaminaWithItems(ledger, useStocks);
    return {Player::Data->Voltage, ledger.Changes()->Stocks};
}

// Some missions used to give the honour that belongs to the pass, and players kept it after the pass had ended. Takes
// this honour away, and gives the one that these missions bring now. While the pass is running, the player's profile
// can still show the honour of the pass.
void ChangeEarnedPassHonor(Call& call)
{
    constexpr int OfPass = 401, OfMissions = 105;
    if (Player::Data->Inventory.Honors.erase(OfPass) == 0)
        return;
    Player::Data->Inventory.Honors.insert(OfMissions);
    if (!Passes::IsRunning(call, Shared::Consts::PurchaseConsts::R2XPassId))
        std::ranges::replace(Player::Data->Profile->Honors, OfPass, OfMissions);
}

const Service service([](Routes& routes) {
    routes.AccountPart("the honour of the pass is lent", ChangeEarnedPassHonor);
    routes.On(IUserService::GetFullUserInfoAsync, GetFullUserInfo);
    routes.On(IUserService::GetTodayVoltageDiamondCountAsync, GetTodayVoltageDiamondCount);
    routes.On(IUserService::RecoveryVoltageAsync, RecoveryVoltage);
    routes.On(IUserService::GetMileageStatusAsync, GetMileageStatus);
    routes.On(IUserService::EditNicknameAsync, EditNickname);
    routes.On(IUserService::EditCommentAsync, EditComment);
    routes.On(IUserService::ChangeHonorAsync, ChangeHonor);
    routes.On(IUserService::EditFavoriteStampsAsync, EditFavoriteStamps);
    routes.On(IUserService::GetProfileConfigsAsync, GetProfileConfigs);
    routes.On(IUserService::SetProfileConfigsAsync, SetProfileConfigs);
    routes.On(IUserService::GetPushNotificationConfigAsync, GetPushNotificationConfig);
    routes.On(IUserService::SetPushNotificationConfigAsync, SetPushNotificationConfig);
    routes.On(IUserService::ProcessTutorialPhaseAsync, ProcessTutorialPhase);
});

} // namespace

} // namespace Server
