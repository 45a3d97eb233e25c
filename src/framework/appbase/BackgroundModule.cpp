#include "framework/appbase/BackgroundModule.h"

#include "assets/caches/TextureCache.h"
#include "core/Log.h"
#include "engine/canvas/Canvas.h"
#include "engine/graphics/TextureImage.h"

REGISTER_COMPONENT(BackgroundModule, FadeModuleBase);

Task<> BackgroundModule::ShowAsync(Mode mode, std::string texturePath)
{
    if (mode == Mode::Keep)
        co_return;
    const int request = ++_latestRequest;

    if (!texturePath.empty()) {
        const auto loaded = co_await Outcome(TextureCache::Instance().GetOrLoadAsync(texturePath));
        if (request != _latestRequest)
            co_return;
        const std::shared_ptr<Texture> texture = loaded ? *loaded : nullptr;
        if (!texture)
            LOG_ERROR("The background {} cannot be shown: {}", texturePath,
                      loaded ? "missing" : MessageOf(loaded.Error()));
        co_return Show({texture ? Mode::Texture : Mode::Basic, texture});
    }
    Show({mode, _shown.texture});
}

Task<> BackgroundModule::OnChangeSceneAsync()
{
    _ofFormerScreen = _shown;
    return {};
}

void BackgroundModule::OnChangeSceneFailed()
{
    ++_latestRequest;
    Show(_ofFormerScreen);
}

void BackgroundModule::Show(Look look)
{
    _shown = std::move(look);
    _image->SetTexture(_shown.texture);
    for (int index = 0; index < _objects.Count(); ++index)
        _objects[index]->SetActive(index == static_cast<int>(_shown.mode));
}

void BackgroundModule::Rescale()
{
    Canvas::Of(*GetNode())->SetMatch(1);
}
