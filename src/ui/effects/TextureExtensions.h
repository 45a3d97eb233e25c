#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/TextureImage.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

#include <filesystem>
#include <memory>

// Showing textures that are still on their way, and keeping those that were drawn.
namespace TextureExtensions {

// The image shows a placeholder, or nothing with `transparentLoading`, until the load has ended in whatever way. Then
// it has its own material and alpha again, and gets the texture unless the token was cancelled or a later load has
// been bound to it. A failure of the load is the failure of the task.
Task<> BindAsync(Task<std::shared_ptr<Texture>> load, Ref<Image> image, CancelToken token = {},
                 bool transparentLoading = false);
Task<> BindAsync(Task<std::shared_ptr<Texture>> load, Ref<TextureImage> image, CancelToken token = {},
                 bool transparentLoading = false);
Task<> BindAsync(Task<std::shared_ptr<RenderTexture>> load, Ref<TextureImage> image, CancelToken token = {},
                 bool transparentLoading = false);

// All graphics of one size share it.
std::shared_ptr<Material> GetLoadingMaterial(const Graphic& graphic);

// A readable copy of what the target holds now.
std::shared_ptr<Texture> ToTexture2D(RenderTexture& target);
// As PNG. Makes missing folders and replaces an existing file.
void SaveFile(Texture& texture, const std::filesystem::path& path);

} // namespace TextureExtensions
