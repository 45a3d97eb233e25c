#include "app/links/CustomHrefCommand.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "features/map/objects/MapStaticObject.h"
#include "framework/ui/OnPress.h"
#include "master/town/MapObjectMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IHomeService.h"

namespace {

// An object that the player can tap. Its layout is downloaded, and the server decides what a tap does: it may answer
// with a link, which is then opened.
class MapPrefabObject : public MapStaticObject {
    Task<> CreateAsync() override
    {
        GetNode()->SetName(Data->Master->FileName);
        LoadThingAsync().Forget();
        return {};
    }

    Task<> LoadThingAsync()
    {
        const Template<> layout = co_await AssetBundleAssetLoader::Instance()->LoadAsync(Data->Master->FileName);
        if (!layout)
            co_return;
        const Ref<Node> thing = Instantiate(layout, GetNode());
        if (const Ref<Button> button = thing->Find<Button>())
            button->OnClick.Add(this, [this] { TapAsync().Forget(); });
    }

    Task<> TapAsync()
    {
        const std::string link =
            co_await ApiClient::Create<Shared::Services::IHomeService>().TapMapObjectAsync(Data->Master->Id);
        if (!link.empty())
            CustomHrefCommand::Execute(link);
    }
};

} // namespace

REGISTER_COMPONENT(MapPrefabObject, MapStaticObject);
