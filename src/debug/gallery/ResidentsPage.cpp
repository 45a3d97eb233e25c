#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "assets/skeletal/SpineController.h"
#include "core/Format.h"
#include "engine/layout/Layouts.h"
#include "master/characters/CharacterMaster.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

using Orvel::AssetManagement::DownloadInterceptEncryptedPersistentFileAssetLoader;
using Orvel::Spine::UISpineController;

namespace {

const std::vector<std::string> MotionNames{"00_stay", "06_talk_A", "07_talk_B"};

// The gallery page for the characters' small figures, as they stand on the town map.
class ResidentsPage : public Component {
    void OnStart() override
    {
        const Stream<int> motions = ToggleExtensions::OnSelectChanged(_motions->Create(MotionNames));
        for (const CharacterMaster* character : CharacterMaster::GetList())
            AddAsync(character->Id, motions).Forget();
    }

    Task<> AddAsync(int characterId, Stream<int> motions)
    {
        const Ref<Node> place = Clone(Ref<Node>(_placeTemplate));
        place->SetActive(true);
        const Ref<UISpineController> figure = place->Find<UISpineController>();
        co_await figure->InitializeAsync(_loader, Format("spine_chara_{0:000}0000", characterId));
        motions.Subscribe(this, [figure](int index) { figure->SetAnimation(MotionNames[index]); });
    }

    std::shared_ptr<IAssetLoader> _loader =
        std::make_shared<DownloadInterceptEncryptedPersistentFileAssetLoader>("ondemand/spine/");
    Wired<Node> _placeTemplate{this, "_placeTemplate"};
    Wired<Tab> _motions{this, "_motions"};
};

} // namespace

REGISTER_COMPONENT(ResidentsPage);
