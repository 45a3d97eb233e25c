#include "features/story/select/StorySelectUnitInfoAnimation.h"

REGISTER_COMPONENT(StorySelectUnitInfoAnimation);

void StorySelectUnitInfoAnimation::PlayIn(const Textures& textures)
{
    for (std::size_t index = 0; index < _images.size(); ++index) {
        const std::shared_ptr<Texture> texture = index < textures.size() ? textures[index] : nullptr;
        _images[index]->SetActive(bool(texture));
        _images[index]->SetTexture(texture);
        if (texture)
            _images[index]->NativeSize();
    }
    _animation->Rewind();
    _animation->Play(*_inAnimation);
}

Task<> StorySelectUnitInfoAnimation::PlayOutAsync()
{
    return _animation->PlayToEnd(*_outAnimation);
}
