#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "assets/skeletal/SpineController.h"
#include "core/Format.h"
#include "engine/graphics/TextureImage.h"
#include "engine/skeleton/SkeletonGraphic.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Toggle.h"

using Orvel::Spine::UISpineController;

// The gallery page for skeletal figures. One figure can change its skin. The figures of the crowd are put together from
// bodies, faces and hair.
class FiguresPage : public Component {
protected:
    void OnStart() override
    {
        BuildWalkerAsync().Forget();
        for (int place = 0; place < _crowd.Count(); ++place)
            BuildPasserByAsync(place).Forget();
    }

private:
    Task<> BuildWalkerAsync()
    {
        co_await _walker->InitializeAsync(_loader, "spine_mob_body_01", {"greetings"});
        _walker->SetAnimation("mob_walk_01");
        _raincoat->State().Subscribe(this, [this](bool isOn) { _walker->SetSkin(isOn ? "rain" : "00"); });
        _wave->OnClick.Add(this, [this] {
            _walker->SetAnimation("wave", 0, false);
            _walker->AddAnimation("mob_walk_01");
        });
    }

    Task<> BuildPasserByAsync(int place)
    {
        const Ref<UISpineController> figure = _crowd[place];
        const std::vector parts{Format("spine_mob_face_{0:00}", 1 + place % 3),
                                Format("spine_mob_hair_{0:00}", 2 + place * 3)};
        co_await figure->InitializeWithPartsAsync(_loader, Format("spine_mob_body_{0:00}", 5 - place), "00", {}, 1,
                                                  parts);
        figure->SetAnimation(place % 2 == 0 ? "mob_stay_01" : "mob_walk_01");
        if (place == 0)
            _packed->SetTexture(figure->GetGraphic()->GetSkeleton()->AttachmentIn(0)->texture);
    }

    std::shared_ptr<IAssetLoader> _loader =
        std::make_shared<Orvel::AssetManagement::DownloadInterceptEncryptedPersistentFileAssetLoader>(
            "ondemand/spine_mob/");
    Wired<UISpineController> _walker{this, "_walker"};
    Wired<Toggle> _raincoat{this, "_raincoat"};
    Wired<Button> _wave{this, "_wave"};
    Wired<UISpineController[]> _crowd{this, "_crowd"};
    Wired<TextureImage> _packed{this, "_packed"};
};

REGISTER_COMPONENT(FiguresPage);
