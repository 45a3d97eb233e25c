#include "app/links/DeepLinkManager.h"

#include "app/links/LinkTargets.h"
#include "app/links/WebUtility.h"
#include "app/tutorial/TutorialManager.h"
#include "assets/movie/MoviePlayer.h"
#include "core/Envelope.h"
#include "core/Log.h"
#include "core/RecordTable.h"
#include "core/Serializer.h"
#include "core/Utf8.h"
#include "engine/app/Application.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Waits.h"
#include "engine/text/Markup.h"
#include "features/club/screen/ClubPresenter.h"
#include "features/multi/rooms/MultiRoomSelectHelper.h"
#include "features/multi/rooms/PrivateMultiMatchingPresenter.h"
#include "features/profile/page/UserProfilePresenter.h"
#include "framework/appbase/Popup.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"
#include "shared/services/TransferRecords.h"

using DeepLinkData = DeepLinkManager::DeepLinkData;
using DeepLinkTarget = DeepLinkManager::DeepLinkTarget;

namespace {

// The maximum size of the record in a link, in bytes. Normal records have only a few hundred bytes.
constexpr std::size_t LargestRecord = 16 * 1024;

bool isEnabled = false;
std::optional<DeepLinkData> pendingLink;
std::optional<Shared::Objects::SNSDeepLinkData> pendingSignIn;

struct Destination {
    Type Screen;
    Orvel::Scene::ModuleInitializer Initializer;
};

template <class Screen, class Argument> Destination OpenWith(Argument argument)
{
    return {Type::Of<Screen>(),
            SceneLink::With<Screen>([argument](Ref<Screen> screen) { return screen->InitializeAsync(argument); })};
}

ClubPresenter::Context SharedSetListOf(std::int64_t ownerId)
{
    const auto context = std::make_shared<ClubPresenter::ClubOpenContext>(ownerId);
    context->IsSharedSetList = true;
    return context;
}

std::optional<Destination> DestinationOf(const DeepLinkData& link)
{
    switch (link.Target) {
    case DeepLinkTarget::UserProfile:
        return OpenWith<UserProfilePresenter>(link.Id);
    case DeepLinkTarget::Club:
        return OpenWith<ClubPresenter>(SharedSetListOf(link.Id));
    case DeepLinkTarget::PrivateRoom:
        return OpenWith<PrivateMultiMatchingPresenter>(link.RoomKey.value_or(""));
    }
    return std::nullopt;
}

template <class Record> Record Decode(std::string_view value)
{
    const Bytes bytes = WebUtility::FromBase64UrlString(value);
    // The limit applies to the compressed and to the uncompressed record. Checking the compressed record first also
    // limits the time and memory for uncompressing it.
    if (bytes.size() > LargestRecord || OpenEnvelope(bytes).value_or(Bytes()).size() > LargestRecord)
        throw SerializationError("The record is too large.");
    auto record = Deserialize<std::optional<Record>>(bytes);
    if (!record)
        throw SerializationError("The record is nil.");
    return std::move(*record);
}

DeepLinkData DecodeSharedLink(std::string_view value)
{
    DeepLinkData link = Decode<DeepLinkData>(value);
    if (!DestinationOf(link))
        throw SerializationError("The target is unknown.");
    return link;
}

// Anybody can write a nickname into a link. So line breaks are removed, tags are escaped, and the text is cut off at
// the maximum length of a nickname.
std::string DisplayedNickname(std::string_view nickname)
{
    std::u32string characters = Utf8::Decode(nickname);
    std::erase_if(characters, [](char32_t character) { return character < U' '; });
    const auto limit =
        static_cast<std::size_t>(CommonValueTypeExtensions::GetValue(CommonValueType::NicknameMaxLength));
    return EscapeMarkup(Utf8::Encode(characters.substr(0, limit)));
}

Task<> ConfirmAndOpenAsync(DeepLinkData link)
{
    const auto [screen, initializer] = DestinationOf(link).value();
    if (!Type::Named(screen.Name())) {
        LOG_ERROR("A shared link leads to \"{}\", which this version does not have", screen.Name());
        co_return;
    }

    const std::string question =
        Format(CommonTextType::DeepLinkConfirm, DisplayedNickname(link.OptionalText), EnumText(link.Target));
    if (!co_await Popup().ShowOkCancelPopupAsync(question))
        co_return;

    // The target may no longer exist, for example a private room. The player then stays on the current screen.
    Task<> opening = SceneManager::LoadSceneAsync(screen, initializer);
    if (link.Target == DeepLinkTarget::PrivateRoom)
        opening = MultiRoomSelectHelper::WithoutLinksAsync(std::move(opening));
    if (!co_await UnlessRefused(std::move(opening)))
        co_return;
    SceneManager::ClearBackSceneStack();
    SceneManager::PushSceneLoadStack(screen, initializer);
}

// Links are not followed on the title screen, because nobody is logged in there. `isEnabled` alone is not enough to
// prevent this: the previous screen may enable links while it is closing.
bool IsOnTitle()
{
    return std::ranges::any_of(LoadedScene::All(), [](const auto& scene) { return scene->Name() == "Title"; });
}

// Asks whether to follow the link. Waits until no screen is being opened, because a change of screen would close the
// question.
Task<> ExecuteAsync()
{
    // Waits for the next frame, because the code that has enabled links may open another screen in this frame.
    co_await NextFrame();
    co_await SceneManager::EndOfLoading(Owner::Program());
    if (isEnabled && pendingLink && !TutorialManager::IsTutorial() && !IsOnTitle())
        co_await ConfirmAndOpenAsync(*std::exchange(pendingLink, std::nullopt));
}

const HookUp movieSwitch(MoviePlayer::SwitchDeepLinks, [](bool enabled) {
    const bool wereEnabled = DeepLinkManager::Enabled();
    DeepLinkManager::SetEnabled(enabled);
    return wereEnabled;
});

} // namespace

const EnumTable& DescribeEnum(DeepLinkTarget)
{
    static const EnumTable table{
        {DeepLinkTarget::UserProfile, "UserProfile", "資訊"},
        {DeepLinkTarget::Club, "Club", "俱樂部"},
        {DeepLinkTarget::PrivateRoom, "PrivateRoom", "私人房間"},
    };
    return table;
}

const RecordTable<DeepLinkData>& DeepLinkData::Describe()
{
    static const RecordTable<DeepLinkData> table{
        "DeepLinkData",
        {0, "Target", &DeepLinkData::Target},
        {1, "Id", &DeepLinkData::Id},
        {2, "OptionalText", &DeepLinkData::OptionalText},
        {3, "RoomKey", &DeepLinkData::RoomKey},
    };
    return table;
}

void DeepLinkManager::Initialize()
{
    Application::OnLink.Add(Owner::Program(), [](const std::string& url) {
        ParseURL(url);
        Execute();
    });
}

bool DeepLinkManager::Enabled()
{
    return isEnabled;
}

void DeepLinkManager::SetEnabled(bool enabled)
{
    isEnabled = enabled;
    Execute();
}

std::optional<Shared::Objects::SNSDeepLinkData> DeepLinkManager::SNSDeepLinkData()
{
    return std::exchange(pendingSignIn, std::nullopt);
}

void DeepLinkManager::ParseURL(std::string_view url)
{
    try {
        const auto query = WebUtility::ParseQueryString(url);
        if (query.contains("p"))
            pendingLink = DecodeSharedLink(query.at("p"));
        else if (query.contains("sns"))
            pendingSignIn = Decode<Shared::Objects::SNSDeepLinkData>(query.at("sns"));
    } catch (const std::exception& error) {
        // The address is not logged, because it may contain a key.
        LOG_WARNING("This link is ignored: {}", error.what());
    }
}

void DeepLinkManager::Execute()
{
    if (isEnabled && pendingLink)
        ExecuteAsync().Forget();
}

std::string DeepLinkManager::CreateQueryString(DeepLinkTarget target, std::string roomKey)
{
    const auto& profile = *Player::Data->Profile;
    const DeepLinkData link{target, profile.Id, profile.Nickname, std::move(roomKey)};
    return "p=" + WebUtility::ToBase64UrlString(Serialize(link));
}
