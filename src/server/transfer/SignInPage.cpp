#include "server/transfer/SignInPage.h"

#include "core/Cipher.h"
#include "server/GameServer.h"
#include "server/transfer/PendingTransfers.h"
#include "server/transfer/SignInLinks.h"

namespace Server {

using namespace Shared::Services;
using Shared::Objects::SNSDeepLinkData;
using Step = PendingTransfer::Step;

namespace {

constexpr const char* Path = "/sign-in";
constexpr const char* GameAddress = "r2vx://sign-in";

struct Choice {
    std::string_view Name; // the value of the parameter `as` in the page's address
    std::string_view Label;
    std::string_view Identifier; // of the outside account; empty to let the sign-in fail
};

constexpr std::array Choices{
    Choice{"A", "以 A 的帳號登入", "resident_a"},
    Choice{"B", "以 B 的帳號登入", "resident_b"},
    Choice{"nobody", "讓登入失敗（402）", ""},
};

// The texts are not escaped. So nothing that the browser has sent may get into a page, except a key that was found in
// the database.
std::string Page(std::string_view title, std::string_view body, std::string_view head = {})
{
    return fmt::format(R"(<!doctype html>
<html lang="zh-Hant"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<meta name="referrer" content="no-referrer">{2}<title>{0}</title>
<style>
body {{ max-width: 26em; margin: 12vh auto; padding: 0 1em; font: 18px/1.6 sans-serif; text-align: center;
       background: #15122b; color: #f4f1ff }}
a {{ display: block; margin: .8em 0; padding: .8em; border-radius: 1em; background: #322b5e; color: inherit;
    font-weight: bold; text-decoration: none }}
a:hover {{ background: #ff4fa8 }}
p, code {{ color: #b9b2de; overflow-wrap: anywhere }}
code {{ font-size: 12px; user-select: all }}
</style>
<h1>{0}</h1>
{1}
</html>
)",
                       title, body, head);
}

std::string PageOfChoices(TransferType type, const std::string& key)
{
    std::string body = "<p>這是本機伺服器的替身頁面，不會連到外面。</p>";
    for (const Choice& choice : Choices)
        body += fmt::format("\n<a href=\"{}?key={}&amp;as={}\">{}</a>", Path, key, choice.Name, choice.Label);
    return Page(EnumText(type) + " 登入", body);
}

// On a desktop, links to the game usually do not open it. So the page also shows a command that passes the link to the
// game.
std::string PageOfResult(const SNSDeepLinkData& result)
{
    const std::string link = fmt::format("{}?sns={}", GameAddress, ToBase64Url(Serialize(result)));
    return Page(
        "回到夜里見",
        fmt::format("<a href=\"{0}\">開啟遊戲</a>\n<p>沒有反應的話，請執行：</p><code>./play '{0}'</code>", link),
        fmt::format(R"(<meta http-equiv="refresh" content="0; url={}">)", link));
}

SNSDeepLinkData SignIn(Call& call, const PendingTransfer& request, const std::string& identifier)
{
    SNSDeepLinkData result{.Target = request.Service};
    SignInLinks links(call);
    PendingTransfers pending(call);
    const auto linkedUser = links.FindUser(request.Service, identifier);
    const bool wantsLink = request.UserId != PendingTransfer::NoUser;

    if (identifier.empty() || (!wantsLink && !linkedUser)) {
        result.StatusCode = std::to_underlying(ApiStatusCode::TransferUserNotFound);
    } else if (!wantsLink) {
        std::get<0>(result.SNSTransferData) =
            pending.Begin({.Next = Step::TakeOver, .DeviceId = request.DeviceId, .UserId = *linkedUser});
    } else if (linkedUser && *linkedUser != request.UserId) {
        result.RegisterOverwriteUserInfo =
            pending.Offer({Step::Relink, request.DeviceId, request.UserId, request.Service, identifier}, *linkedUser);
    } else {
        links.Link(request.UserId, request.Service, identifier);
    }
    return result;
}

std::string ShowPage(Call& call, const std::map<std::string, std::string>& parameters)
{
    const auto parameter = [&](const char* name) { return parameters.contains(name) ? parameters.at(name) : ""; };
    const std::string key = parameter("key");

    PendingTransfers pending(call);
    const auto request = pending.Find(key, Step::SignIn);
    if (!request)
        return Page("這個頁面已經失效", "<p>請回到遊戲，重新開始一次。</p>");

    const auto choice = std::ranges::find(Choices, parameter("as"), &Choice::Name);
    if (choice == Choices.end())
        return PageOfChoices(request->Service, key);

    pending.End(key);
    return PageOfResult(SignIn(call, *request, std::string(choice->Identifier)));
}

const Service service([](Routes& routes) { routes.OnPage(Path, ShowPage); });

} // namespace

std::string SignInPage::NewAddress(Call& call, TransferType type, std::optional<std::int64_t> userToLink)
{
    Require(type == TransferType::Apple || type == TransferType::Twitter, ApiStatusCode::BadRequest);
    const std::string key = PendingTransfers(call).Begin({.Next = Step::SignIn,
                                                          .DeviceId = call.DeviceId(),
                                                          .UserId = userToLink.value_or(PendingTransfer::NoUser),
                                                          .Service = type});
    return fmt::format("{}{}?key={}", call.Server().Settings().WebAddress, Path, key);
}

} // namespace Server
