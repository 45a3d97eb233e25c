#include "app/login/LoginSaveData.h"

#include "app/notifications/RemoteNotificationManager.h"
#include "core/Places.h"
#include "core/RecordTable.h"
#include "core/Strings.h"
#include "engine/services/PushMessages.h"
#include "features/events/slot/SlotAutoSaveData.h"
#include "features/mileage/NextMileageCheckSaveData.h"
#include "features/music/prepare/LiveDeckSelectSaveData.h"
#include "features/shop/boxes/DailyBoxExpirationSaveData.h"
#include "framework/analytics/EventTracker.h"
#include "framework/appbase/ConfirmLoss.h"
#include "net/ApiClient.h"
#include "net/InitServer.h"
#include "shared/api/ILoginService.h"
#include "shared/objects/Club.h"

using namespace Shared::Services;
namespace fs = std::filesystem;

namespace {

Task<LoginResponse> RequestLoginAsync(std::string token, std::string pushId)
{
    const auto service = ApiClient::Create<ILoginService>();
    if (!token.empty()) {
        const auto login = co_await Outcome(service.LoginAsync(ApiClient::DeviceRequest(), token, pushId));
        const RpcError* error = login.As<RpcError>();
        if (!error || !error->Is(ApiStatusCode::LoginTokenNotFound))
            co_return *login;
        // The server does not know the token. Usually the account has moved to another device, and
        // RecreateAccountConfirm tells the player so. But if the server's database is missing, the server sends
        // AdviceForMissingStore, and the player sees that text instead.
        const PopupText question = error->Detail() == AdviceForMissingStore ? PopupText(error->Detail())
                                                                            : CommonTextType::RecreateAccountConfirm;
        error->MarkTold();
        if (!co_await ConfirmLossAsync(CommonTextType::Error, question))
            login.Rethrow();
    }
    co_return co_await service.CreateUserAndLoginAsync(ApiClient::DeviceRequest(), pushId);
}

// Deletes save data that must not be used for another account. Other save data, such as the options, is kept.
void ForgetFormerPlayer()
{
    DailyBoxExpirationSaveData::Delete();
    LiveDeckSelectSaveData::Delete();
    NextMileageCheckSaveData::Delete();
    SlotAutoSaveData::Delete();
    // Deletes the pictures of the club decks. The decks of the next account have the same ids, and would be shown with
    // these pictures. Without a picture, a deck has a default picture.
    std::error_code ignored;
    remove_all((Places::Persistent() / Shared::Objects::ClubDeck().ThumbnailFilePath()).parent_path(), ignored);
}

fs::path EngineFolder()
{
    return Places::Persistent() / "Engine";
}

// Earlier versions of the game named the folder of each server after the server's environment. Returns that name for
// the server with this index. Now the index itself is the folder's name.
const char* EnvironmentName(std::size_t index)
{
    constexpr std::array names{"NextEvent", "Localhost", "Development", "Staging", "Production"};
    return index < names.size() ? names[index] : "Undefined";
}

std::vector<fs::path> EntriesOf(const fs::path& folder)
{
    return {fs::directory_iterator(folder), {}};
}

} // namespace

LoginSaveData::LoginSaveData() : _serverInfo{{.InitUrl = InitServer::Address()}} {}

LoginSaveData& LoginSaveData::Instance()
{
    static LoginSaveData instance = LoadOrThrow();
    return instance;
}

LoginSaveData& LoginSaveData::Load()
{
    return Instance() = LoadOrThrow();
}

Task<> LoginSaveData::LoginAsync()
{
    RemoteNotificationManager::Initialize();
    const std::string pushId = PushMessages::Get().SubscriptionId();
    EventTracker::SendDeviceTokenToAttributionAsync().Forget();
    const LoginResponse response = co_await RequestLoginAsync(Instance().Token(), pushId);
    Instance().OnLogin(response);
}

void LoginSaveData::OnLogin(const LoginResponse& response)
{
    if (response.PlayerId != _playerId)
        ForgetFormerPlayer();
    if (!response.UserToken.empty())
        UpdateToken(response.UserToken);
    _playerId = response.PlayerId;
    Save();
    RevisionManager::Instance()->UpdateFilter(ToDownloadFilter(response.DownloadFileFilter));
}

RevisionManager::Filter LoginSaveData::ToDownloadFilter(const std::optional<std::string>& prefixList)
{
    if (!prefixList)
        return {};
    return [prefixes = Split(*prefixList, ',')](const std::string& path) {
        return std::ranges::any_of(prefixes, [&](const std::string& prefix) { return path.starts_with(prefix); });
    };
}

std::vector<std::string> LoginSaveData::GetDisplayNames() const
{
    std::vector<std::string> names;
    for (const ServerInfo& server : _serverInfo)
        names.push_back(server.DisplayName);
    return names;
}

void LoginSaveData::SaveResources() const
{
    const fs::path aside = EngineFolder() / std::to_string(Index);
    remove_all(aside);
    create_directories(aside);
    for (const fs::path& entry : EntriesOf(Places::Persistent()))
        if (entry != EngineFolder())
            rename(entry, aside / entry.filename());
}

void LoginSaveData::RestoreResources() const
{
    fs::path aside = EngineFolder() / std::to_string(Index);
    if (!exists(aside))
        aside = EngineFolder() / EnvironmentName(Selected());
    if (!exists(aside))
        return;

    // If an entry cannot be moved, it stays in `aside`, and `aside` is not removed.
    std::error_code ignored;
    for (const fs::path& entry : EntriesOf(aside))
        rename(entry, Places::Persistent() / entry.filename(), ignored);
    remove(aside, ignored);
}

const RecordTable<LoginSaveData>& LoginSaveData::Describe()
{
    static const RecordTable<LoginSaveData> table{"LoginSaveData",
                                                  {"Index", &LoginSaveData::Index},
                                                  {"_tokens", &LoginSaveData::_tokens},
                                                  {"_playerId", &LoginSaveData::_playerId}};
    return table;
}
