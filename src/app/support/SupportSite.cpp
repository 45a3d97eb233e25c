#include "app/support/SupportSite.h"

#include "core/ServiceSettings.h"
#include "engine/services/AddressOpener.h"
#include "framework/appbase/Popup.h"

void SupportSite::OpenRequestForm()
{
    // If the request form cannot be opened, a message says that nobody has been contacted yet. Without this message,
    // the player might think that everything is fine.
    if (!AddressOpener::Get().Open(ServiceSettings::Instance().SupportSite + "/webview/cs_requests.aspx"))
        Popup("確認")
            .ShowOkPopupAsync(
                "還沒有聯絡到任何人。\n請直接找架設伺服器的人。\n自己架設的話，請看 src/server/README.md。", "OK")
            .Forget();
}
