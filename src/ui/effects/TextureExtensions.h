#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/TextureImage.h"
#include "engine/tasks/Task.h"

#include <filesystem>
#include <memory>
#include <string>

// What an image shows until its texture has come.
enum class LoadingLook { Placeholder, Transparent };

// Showing textures that are still on their way, and keeping those that were drawn.
namespace TextureExtensions {

// A texture that is loaded already or on its way, or the path of one in the resource list.
struct TextureSource {
    TextureSource(Task<std::shared_ptr<Texture>> load) : Load(std::move(load)) {}
    TextureSource(const std::string& path);

    Task<std::shared_ptr<Texture>> Load;
};

// An image has one load: a later one takes the place of the earlier, so a cell may be filled anew at any time. Once
// the load has ended, in whatever way, the image has its own material and alpha again. A failure of the load is the
// failure of the task.
Task<> BindAsync(TextureSource source, Ref<Image> image, LoadingLook look = LoadingLook::Placeholder);
Task<> BindAsync(TextureSource source, Ref<TextureImage> image, LoadingLook look = LoadingLook::Placeholder);

// For an image that now shows something else: what is still on its way to it will not arrive.
void StopLoading(Ref<Graphic> image);

// All graphics of one size share it.
std::shared_ptr<Material> GetLoadingMaterial(const Graphic& graphic);

// A readable copy of what the target holds now.
std::shared_ptr<Texture> ToTexture2D(RenderTexture& target);
// As PNG. Makes missing folders and replaces an existing file.
void SaveFile(Texture& texture, const std::filesystem::path& path);

} // namespace TextureExtensions

// The same as BindAsync for those who do not wait: `ShowTexture(music->GetTextureAsync(), _jacket)`.
void ShowTexture(TextureExtensions::TextureSource source, Ref<Image> image,
                 LoadingLook look = LoadingLook::Placeholder);
void ShowTexture(TextureExtensions::TextureSource source, Ref<TextureImage> image,
                 LoadingLook look = LoadingLook::Placeholder);
