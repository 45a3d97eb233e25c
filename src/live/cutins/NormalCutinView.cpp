#include "live/cutins/NormalCutinView.h"

#include "assets/caches/TextureCache.h"
#include "engine/graphics/PictureSheet.h"
#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(NormalCutinView);

Task<> NormalCutinView::LoadAsync(LiveCutinManagerBase::Cards cards)
{
    std::vector<TextureTask> loads;
    for (const auto& card : cards) {
        const CharacterMaster* character = card->Master()->Character();
        loads.push_back(card->LoadTransparentImageAsync());
        loads.push_back(TextureCache::Instance().GetOrLoadAsync(
            fmt::format("LiveStartCutin/{:02}/LiveStartName{:03}.png", character->UnitPrimaryKey, character->Id)));
    }
    std::vector<std::shared_ptr<Picture>> pictures;
    for (const std::shared_ptr<Texture>& texture : co_await WhenAll(std::move(loads)))
        pictures.push_back(Picture::From(texture));
    pictures = co_await ShrinkOntoOneSheetAsync(std::move(pictures), LiveCutinManagerBase::FigurePixels);

    for (std::size_t index = 0; index < cards.size(); ++index) {
        _guests.push_back({pictures[2 * index], pictures[2 * index + 1],
                           cards[index]->Master()->Character()->Unit()->GetUnitColor()});
    }
    // All pictures are on the same texture. Drawing any one of them in advance prepares the texture for all.
    if (const auto any = std::ranges::find_if(pictures, [](const auto& picture) { return picture != nullptr; });
        any != pictures.end()) {
        for (const Ref<Sprite>& renderer : _warmUpRenderers)
            renderer->SetPicture(*any);
    }
}

std::vector<std::shared_ptr<Picture>> NormalCutinView::Sprites() const
{
    std::vector<std::shared_ptr<Picture>> figures;
    for (const CutinObject::Guest& guest : _guests)
        figures.push_back(guest.Figure);
    return figures;
}

void NormalCutinView::Show(int frame, int deckPosition)
{
    _warmUp->SetActive(false);
    if (frame > 0)
        _objects[frame - 1]->Hide();
    _objects[frame]->Show(_guests.at(deckPosition));
    if (frame == _objects.Count() - 1) {
        for (const Ref<ClipPlayer>& animation : _smallAnimations)
            animation->Play();
    }
}

void NormalCutinView::Hide()
{
    for (const Ref<CutinObject>& object : _objects)
        object->Hide();
}
