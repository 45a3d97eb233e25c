#pragma once

#include "engine/canvas/Rect.h"
#include "engine/widgets/Button.h"
#include "features/map/MapObjectData.h"

// Something that stands on a map, at the position that its data gives. TData derives from IMapObjectData.
template <class TData> class MapObject : public Component {
public:
    // Puts the object in its place and loads its look. The map is shown when the tasks of all its objects have
    // completed.
    Task<> ShowAsync(std::shared_ptr<TData> data)
    {
        Data = std::move(data);
        const Ref<Rect> rect = this->GetRect();
        rect->SetAnchors({0, 0}, {0, 0});
        rect->SetPosition(Data->Position);
        if (Data->CharacterScale > 0)
            rect->SetScale(rect->Scale().x * Data->CharacterScale);
        return CreateAsync();
    }

    void UpdateNewBadge()
    {
        if (_newBadge)
            _newBadge->SetActive(Data->IsNew());
    }

    Event<>& OnPush() { return _button->OnClick; }

    std::shared_ptr<TData> Data;

protected:
    virtual Task<> CreateAsync() = 0;

private:
    Wired<Button> _button{this, "_button", Optional};
    Wired<Node> _newBadge{this, "_newBadge", Optional};
};
