#include "live/notes/NotesContainer.h"

#include "engine/graphics/world/Sprite.h"
#include "engine/layout/Layouts.h"
#include "framework/appbase/Option.h"
#include "live/notes/NoteLine.h"

REGISTER_COMPONENT(NotesContainer);

namespace {

template <class T> Task<Template<T>> LoadSkinAsync(std::string kind, int index)
{
    const std::string name = fmt::format("{}{:02}", kind, index + 1);
    return Layouts::LoadAsync<T>(Layouts::Exists(name) ? name : kind + "01");
}

} // namespace

Task<Ref<NotesContainer>> NotesContainer::LoadAsync(Ref<Node> parent, int notesDesignType, int sliderLineType,
                                                    int sliderArrowType)
{
    const auto [notes, line, arrows] = co_await WhenAll(LoadSkinAsync<NotesContainer>("live_notes_", notesDesignType),
                                                        LoadSkinAsync<NoteLine>("slide_line_", sliderLineType),
                                                        LoadSkinAsync<Node>("slide_arrow_", sliderArrowType));
    if (!parent)
        co_return nullptr;
    const Ref<NotesContainer> container = Instantiate(notes, parent);
    container->_slideLine = Instantiate(line, container->GetNode());
    container->_arrows = Instantiate(arrows, container->GetNode())->Children();
    co_return container;
}

Color NotesContainer::ColorOf(const std::shared_ptr<Material>& material)
{
    return material ? material->GetColor("_Color") : Color::White;
}

bool NotesContainer::CanShow(const NoteData& data) const
{
    const auto arrowCount = std::ssize(_arrows);
    return data.LaneId >= 0 && data.LaneId < LiveConfig::LaneCount && IsDefined(data.Type) && std::isfinite(data.Time)
           && std::isfinite(data.EffectParameter) && data.Direction >= -arrowCount && data.Direction <= arrowCount;
}

Ref<Note> NotesContainer::CreateNote(const NoteData& data, Ref<Node> parent) const
{
    const Ref<Note> note = Clone(Get(data.Type), parent);
    note->Data = data;
    note->Data.Prev = note->Data.Next = nullptr;
    note->Lane = LiveConfig::Instance().Lanes().at(data.LaneId);
    if (note->IsSlide() && data.Direction != 0)
        note.As<SlideNote>()->AttachSlideArrow(Clone(_arrows.at(std::abs(data.Direction) - 1), parent));
    return note;
}

Ref<NoteLine> NotesContainer::CreateLine(NoteType type, Ref<Node> parent) const
{
    const NoteTraits traits = NoteTraits::Of(type);
    if (!traits.HasNext())
        return nullptr;
    switch (traits.On) {
    case NoteTraits::Control::Key:
        return Clone<NoteLine>(_longLine, parent);
    case NoteTraits::Control::Turntable:
        return Clone<NoteLine>(_stopLine, parent);
    case NoteTraits::Control::Slider:
        return Clone(_slideLine, parent);
    }
    return nullptr;
}

std::shared_ptr<Material> NotesContainer::GetMaterial(NoteMaterialType type)
{
    if (type == NoteMaterialType::Original)
        return nullptr;
    std::shared_ptr<Material>& material = _materials[type];
    if (!material) {
        material = std::make_shared<Material>("Live/TintedNote");
        material->SetColor("_Color", Color::White);
    }
    return material;
}

void NotesContainer::UpdateColors()
{
    SetGrey(NoteMaterialType::PreBack, Option::Current().PreBackColor);
    SetGrey(NoteMaterialType::Disable, Option::Current().AutoColor);
}

void NotesContainer::SetGrey(NoteMaterialType type, float grey)
{
    GetMaterial(type)->SetColor("_Color", {grey, grey, grey, 1});
}

Task<> NotesContainer::PreloadMaterialAsync(Ref<Sprite> renderer)
{
    std::map<const Texture*, std::shared_ptr<Picture>> pictures;
    const auto add = [&pictures](const std::shared_ptr<Picture>& picture) {
        pictures[picture->GetTexture().get()] = picture;
    };
    for (const Ref<Sprite>& sprite : GetNode()->FindAll<Sprite>(WithInactive))
        add(sprite->GetPicture());
    for (const Ref<NoteLine>& line : GetNode()->FindAll<NoteLine>(WithInactive))
        add(line->GetPicture());

    renderer->SetMaterial(GetMaterial(NoteMaterialType::PreBack));
    for (const auto& [texture, picture] : pictures) {
        renderer->SetPicture(picture);
        co_await NextFrame();
    }
}
