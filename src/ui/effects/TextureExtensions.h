#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/TextureImage.h"
#include "engine/tasks/Task.h"

#include <filesystem>
#include <memory>
#include <string>

// What an image shows until its texture has loaded.
enum class LoadingLook { Placeholder, Transparent };

// Functions that show a texture as soon as it has loaded, and that save textures which were drawn by the game.
namespace TextureExtensions {

// The texture to show: a task that loads it, or its path in the resource list.
struct TextureSource {
    TextureSource(Task<std::shared_ptr<Texture>> load) : Load(std::move(load)) {}
    TextureSource(const std::string& path);

    Task<std::shared_ptr<Texture>> Load;
};

// Shows a placeholder, and then the texture. Each image has only one load: a new one cancels the one before, so a
// recycled cell can simply call this again. When the load ends, even by an error, the image gets its own material and
// alpha back. The returned task fails if the load fails.
Task<> BindAsync(TextureSource source, Ref<Image> image, LoadingLook look = LoadingLook::Placeholder);
Task<> BindAsync(TextureSource source, Ref<TextureImage> image, LoadingLook look = LoadingLook::Placeholder);

// Cancels the image's load, if there is one. Call it when the image is to show something else, otherwise the texture
// would still appear there later.
void StopLoading(Ref<Graphic> image);

// The material of the placeholder. Graphics of the same size share one.
std::shared_ptr<Material> GetLoadingMaterial(const Graphic& graphic);

// Returns a copy of the target's present content. Its pixels can be read.
std::shared_ptr<Texture> ToTexture2D(RenderTexture& target);
// Saves the texture as PNG. Creates missing folders and replaces an existing file.
void SaveFile(Texture& texture, const std::filesystem::path& path);

} // namespace TextureExtensions

// Like BindAsync, for callers that do not wait for the texture: `ShowTexture(music->GetTextureAsync(), _jacket)`.
void ShowTexture(TextureExtensions::TextureSource source, Ref<Image> image,
                 LoadingLook look = LoadingLook::Placeholder);
void ShowTexture(TextureExtensions::TextureSource source, Ref<TextureImage> image,
                 LoadingLook look = LoadingLook::Placeholder);
